import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net, Replies } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.SevenLoginInfo]: undefined;
    [CmdCode.SevenLoginReward]: undefined;
    /** The main screen is there: a gift that waits may show itself. */
    SevenLoginLogin: undefined;
  }
}

const days = 7;
const taken = 2;
const nothing = (): net.CmdSevenLoginVO => ({ loginDays: 0, rewards: [] });

/** A gift for each of the first seven days on which the player comes. */
export class SevenLoginProxy extends BaseProxy {
  static readonly NAME = 'SevenLoginProxy';

  private record = nothing();

  static get re(): SevenLoginProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return { cmdCode: CmdCode.SevenLoginInfo, fn: ({ infos }: Replies['6060']) => void (this.record = infos) };
  }

  override dealOClock() {
    this.sendSevenLoginInfo();
  }

  clear() {
    this.record = nothing();
  }

  /** There are days left to claim. */
  isOpen(): boolean {
    return (this.record.rewards ?? []).filter(({ status }) => status === taken).length < days;
  }

  get curDay(): number {
    return Math.min(this.record.loginDays, days);
  }

  getReceive(day: number): boolean {
    return !!this.record.rewards?.some(each => each.day === day && each.status === taken);
  }

  getCanReceive(day: number): boolean {
    return day <= this.curDay && !this.getReceive(day);
  }

  async sendSevenLoginInfo() {
    this.record = (await NetMgr.it.send(CmdCode.SevenLoginInfo)).infos;
    this.sendNotification(CmdCode.SevenLoginInfo);
  }

  async sendSevenLoginReward(day: number) {
    const { infos, rewards } = await NetMgr.it.send(CmdCode.SevenLoginReward, { days: day });
    this.record = infos;
    showGains(rewards);
    this.sendNotification(CmdCode.SevenLoginReward);
  }
}
