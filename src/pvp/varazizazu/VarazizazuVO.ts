import { EFnId } from '#frame/enums/EFnId';
import { TimeUtil } from '#frame/util/TimeUtil';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import type { net } from '#protocol';
import type { CampRefMgr } from '../camps/CampRefMgr';
import { VarazizazuRefMgr } from './VarazizazuRefMgr';

type Info = net.CmdVarazizazuInfoRspMsg;

/** How the player stands to a battle of camps. Times are the server's. */
export class VarazizazuVO {
  readonly fnId: number = EFnId.Varazizazu;
  /** 0: nobody is matched now. */
  status = 0;
  matchGroupId = 0;
  /** Since when he looks for others; 0 when he does not. */
  startTime = 0;
  /** Told with the match, and named when it is cancelled. */
  functionId = 0;
  /** Who takes part. */
  serverList: readonly number[] = [];
  fightList: readonly number[] = [];
  /** A battle that he was in goes on without him. */
  reconnect = false;
  joinCount = 0;
  winCount = 0;
  /** Of today. */
  enterCount = 0;
  /** In between one can be matched. */
  matchStartTime = 0;
  matchEndTime = 0;

  protected get refs(): CampRefMgr {
    return VarazizazuRefMgr.it;
  }

  setData(info: Partial<Info>) {
    const { status = 0, matchGroupId = 0, serverList = [], fightList = [], reconnect = false } = info;
    const { joinCount = 0, winCount = 0, enterCount = 0, startTime = 0, endTime = 0 } = info;
    Object.assign(this, { status, matchGroupId, serverList, fightList, reconnect, joinCount, winCount, enterCount });
    Object.assign(this, { matchStartTime: startTime, matchEndTime: endTime });
  }

  clear() {
    Object.assign(this, { status: 0, matchGroupId: 0, startTime: 0, functionId: 0, joinCount: 0, winCount: 0 });
    Object.assign(this, { serverList: [], fightList: [] });
  }

  /** Rounded up to two decimals. */
  get winRate(): string {
    const { joinCount, winCount } = this;
    if (!joinCount) return '0%';
    return winCount >= joinCount ? '100%' : `${Math.ceil((winCount * 10_000) / joinCount) / 100}%`;
  }

  get matchNotOpen(): boolean {
    return !this.status;
  }

  get isMatching(): boolean {
    return this.startTime > 0;
  }

  get isMatchEnd(): boolean {
    return !!this.matchEndTime && TimeUtil.serverTime > this.matchEndTime;
  }

  get canEnterCount(): number {
    return Math.max(0, this.cfgRef.dailyCount - this.enterCount);
  }

  get fnRef() {
    return FnRefMgr.it.getFn(this.fnId)?.getRef() ?? null;
  }

  get cfgRef() {
    return this.refs.config;
  }
}
