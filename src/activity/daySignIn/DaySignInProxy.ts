import { BaseProxy } from '#frame/BaseProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { DaySignlnVO } from './DaySignlnVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.DaySignInInfo]: undefined;
    [CmdCode.DaySignInReward]: undefined;
    [CmdCode.DaySignInBc]: undefined;
  }
}

/** The daily sign-in. */
export class DaySignInProxy extends BaseProxy {
  static readonly NAME = 'DaySignInProxy';

  private record: DaySignlnVO | null = null;

  static get re(): DaySignInProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.DaySignInBc, this, ({ info }) => {
      this.record = DaySignlnVO.create(info);
      this.sendNotification(CmdCode.DaySignInBc);
    });
  }

  override dealOClock() {
    this.sendSkillInfo();
  }

  /** The next player's days are his own. */
  clear() {
    this.record = null;
  }

  getDaySignlnVO(): DaySignlnVO | null {
    return this.record;
  }

  async sendSkillInfo() {
    this.record = DaySignlnVO.create((await NetMgr.it.send(CmdCode.DaySignInInfo)).info);
    this.sendNotification(CmdCode.DaySignInInfo);
  }

  async sendDaySignInReward() {
    const { info, reward } = await NetMgr.it.send(CmdCode.DaySignInReward);
    this.record = DaySignlnVO.create(info);
    showGains(reward);
    this.sendNotification(CmdCode.DaySignInReward);
  }
}
