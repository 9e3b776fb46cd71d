import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import type { net } from '#protocol';

/** A page as the server sends it. */
export interface RankPage {
  rankInfos: net.CmdRankDataVO[];
  myRank?: net.CmdMyRankDataVO | null;
  totalSize?: number;
}

/** The first page, with the rows of all that followed. */
export interface KeptRanks extends RankPage {
  /** So many pages are in it. */
  page: number;
}

type Store = Map<string, KeptRanks>;

/** Lists of ranks that activities keep, by activity: of one server, across servers, and of the servers themselves. */
export class KfBusterRankProxy extends BaseProxy {
  static readonly NAME = 'KfBusterRankProxy';
  private readonly local: Store = new Map();
  private readonly remote: Store = new Map();
  private readonly servers = new Map<string, net.CmdRemoteServerRankVO[]>();

  static get re(): KfBusterRankProxy {
    return proxyOf(this);
  }

  setLocalRankInfo(activityId: string, reply: RankPage, page: number) {
    keep(this.local, activityId, reply, page);
  }

  setRemoteRankInfo(activityId: string, reply: RankPage, page: number) {
    keep(this.remote, activityId, reply, page);
  }

  /** The highest score first; of equal ones whoever reported earlier. */
  setServerRankInfo(activityId: string, list: net.CmdRemoteServerRankVO[]) {
    list.sort((one, other) => other.score - one.score || one.reportTime - other.reportTime);
    this.servers.set(activityId, list);
  }

  getLocalRankInfo(activityId: string): KeptRanks | undefined {
    return this.local.get(activityId);
  }

  getRemoteRankInfo(activityId: string): KeptRanks | undefined {
    return this.remote.get(activityId);
  }

  getServerRankInfo(activityId: string): net.CmdRemoteServerRankVO[] | undefined {
    return this.servers.get(activityId);
  }

  removeLocalRank(activityId: string) {
    this.local.delete(activityId);
  }

  removeRemoteRank(activityId: string) {
    this.remote.delete(activityId);
  }

  removeServerRank(activityId: string) {
    this.servers.delete(activityId);
  }

  removeRankInfoById(activityId: string) {
    for (const store of [this.local, this.remote, this.servers]) store.delete(activityId);
  }

  removeRankInfo() {
    for (const store of [this.local, this.remote, this.servers]) store.clear();
  }

  clear() {
    this.removeRankInfo();
  }
}

/** A page that has come already changes nothing. */
function keep(store: Store, activityId: string, reply: RankPage, page: number) {
  const kept = store.get(activityId);
  if (!kept) store.set(activityId, { ...reply, rankInfos: [...reply.rankInfos], page: 1 });
  else if (kept.page !== page) {
    kept.myRank = reply.myRank;
    kept.rankInfos.push(...reply.rankInfos);
    kept.page++;
  }
}
