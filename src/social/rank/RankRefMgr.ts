import { FunctionId } from '#frame/enums/shared';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import { RemoteProxy } from '#net/RemoteProxy';
import { FnMgr } from '#player/fn/FnMgr';
import type { RankFirstPassRef, RankTypeRef } from './rankRefs';

export class RankRefMgr {
  private readonly types = RefLoader.it.gainDict('RankTypeRef');
  private readonly firstPasses = RefLoader.it.gainDict('RankFirstPassRef');

  static get it(): RankRefMgr {
    return single(RankRefMgr);
  }

  getRankTypeRef(type: number, remote = false): RankTypeRef | undefined {
    return this.types.find(row => row.type === type && !!row.remote === remote);
  }

  /** Those that the player can look at now. */
  getRankTypeRefs(showType: number): RankTypeRef[] {
    const hasOthers = RemoteProxy.re.getFuncOpen(FunctionId.kfRank);
    return this.types
      .filter(row => row.showType === showType && FnMgr.it.isOpen(row.fnId) && (hasOthers || !row.remote))
      .sort((one, other) => one.order - other.order);
  }

  getRankFirstPassRefs(rankType: number): RankFirstPassRef[] {
    return this.firstPasses.filter(row => row.rankType === rankType);
  }
}
