import { BaseProxy } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { TimeUtil } from '#frame/util/TimeUtil';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { FirstChargeRefMgr } from './FirstChargeRefMgr';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** A day's gift is taken. */
    [CmdCode.RewardFirstCharge]: undefined;
    /** Whether something that is sold has been paid. */
    [CmdCode.RechargeFirstInfoBc]: boolean;
  }
}

/** The one that the game's screens know. */
export const firstOffer = 1;

/** The first charge: paid once, its gifts come over some days. They are taken in their order, up to today's. */
export class FirstChargeProxy extends BaseProxy {
  static readonly NAME = 'FirstChargeProxy';

  private readonly infos = new Map<number, net.CmdFirstInfo>();

  static get re(): FirstChargeProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.RechargeFirstInfoBc, this, ({ infos }) => {
      this.setFirstInfos(infos);
      const isSold = (refId: number) => (FirstChargeRefMgr.it.getFirstChargeRef(refId)?.rechargeId ?? 0) > 0;
      const isPaid = infos.some(({ refId, rechargeTimes }) => rechargeTimes > 0 && isSold(refId));
      if (isPaid) this.sendNotification(NotifyName.FnCellRefresh);
      this.sendNotification(CmdCode.RechargeFirstInfoBc, isPaid);
    });
  }

  /** As the pay counts bring them when the game is entered. */
  setFirstInfos(infos: readonly net.CmdFirstInfo[]) {
    for (const info of infos) this.infos.set(info.refId, info);
  }

  clear() {
    this.infos.clear();
  }

  // ---- questions

  getFirstDict(refId: number): net.CmdFirstInfo | undefined {
    return this.infos.get(refId);
  }

  isPaid(refId = firstOffer): boolean {
    return (this.getFirstDict(refId)?.rechargeTimes ?? 0) > 0;
  }

  /** Of the offer: 1 on the day of its purchase. */
  getDay(refId = firstOffer): number {
    return TimeUtil.getStartDay(this.getFirstDict(refId)?.activeTimes ?? 0);
  }

  haChargeReward(refId: number, day: number): boolean {
    return !!this.getFirstDict(refId)?.days.includes(day);
  }

  /** All days are taken, which nobody has who has not paid. */
  getChargeAllReward(refId: number): boolean {
    const days = FirstChargeRefMgr.it.getFirstInfos(refId);
    return !!this.getFirstDict(refId) && days.every(({ day }) => this.haChargeReward(refId, day));
  }

  /** Something waits, today's or another day's. */
  getCurDayReward(day = 0): boolean {
    if (!this.isPaid()) return false;
    const last = day || this.getDay();
    return FirstChargeRefMgr.it
      .getFirstInfos(firstOffer)
      .some(each => each.day <= last && !this.haChargeReward(firstOffer, each.day));
  }

  isOpenFirstRecharge(): boolean {
    const today = TimeUtil.openServerDay;
    return FirstChargeRefMgr.it
      .getFirstChargeRefs()
      .some(({ day, refId }) => day <= today && !this.getChargeAllReward(refId));
  }

  // ---- requests

  async sendRewardFirstCharge(refId: number, days: number): Promise<void> {
    const { firstInfo, reward } = await NetMgr.it.send(CmdCode.RewardFirstCharge, { refId, days });
    this.setFirstInfos([firstInfo]);
    showGains(reward);
    this.sendNotification(CmdCode.RewardFirstCharge);
  }
}
