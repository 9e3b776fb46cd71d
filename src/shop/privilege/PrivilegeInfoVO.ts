import { Dictionary } from '#frame/containers/Dictionary';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { net } from '#protocol';
import { PrivilegeRefMgr } from './PrivilegeRefMgr';

/** Not active; active and to be renewed; active. */
export enum PrivilegeState {
  None,
  Renewable,
  Active,
}

/** One card of the player: since when, how often bought, and what he has switched on. */
export class PrivilegeInfoVO {
  readonly refId: number;
  readonly funcInfoDict = new Dictionary<net.CmdPrivilegeFuncInfo>();
  private readonly effectTime: number;
  private readonly buyTimes: number;

  constructor({ refId, effectTime, buyTimes, funcInfos }: net.CmdPrivilegeInfo) {
    this.refId = refId;
    this.effectTime = effectTime;
    this.buyTimes = buyTimes;
    for (const info of funcInfos) this.setPrivilegeFuncInfoVO(info);
  }

  setPrivilegeFuncInfoVO(info: net.CmdPrivilegeFuncInfo) {
    this.funcInfoDict.set(info.funcId, info);
  }

  /** The time that is left, in ms. */
  totalDay(): number {
    const ref = PrivilegeRefMgr.it.getPrivilegeRef(this.refId);
    if (!ref || this.effectTime <= 0) return 0;
    return this.effectTime + ref.day * TimeUtil.oneDayMs * this.buyTimes - TimeUtil.serverTime;
  }

  isOpenState(): PrivilegeState {
    if (this.totalDay() <= 0) return PrivilegeState.None;
    const { day, renewalDay } = PrivilegeRefMgr.it.getPrivilegeRef(this.refId)!;
    const renewal = this.effectTime + (day * (this.buyTimes - 1) + renewalDay * this.buyTimes) * TimeUtil.oneDayMs;
    return renewalDay && renewal <= TimeUtil.serverTime ? PrivilegeState.Renewable : PrivilegeState.Active;
  }

  isOpen(): boolean {
    return this.isOpenState() !== PrivilegeState.None;
  }
}
