import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { RechargeProxy, shownActivity } from './RechargeProxy';
import { TierRecord } from './TierRecord';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.DailyRechargeInfo]: undefined;
    [CmdCode.DailyRechargeReward]: undefined;
    [CmdCode.DailyRechargeBc]: undefined;
    [CmdCode.AccRechargeInfo]: undefined;
    [CmdCode.AccRechargeReward]: undefined;
    [CmdCode.AccRechargeBc]: undefined;
  }
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    dailyRechargeRewardRef: RechargeTier;
  }
}

/** A step of either, in the activity's own table. */
export interface RechargeTier {
  refId: number;
  /** Days of the activity, from 1, on which it is offered. Only the daily ones have them. */
  startDay?: number;
  endDay?: number;
  /** In VIP experience. */
  target: number;
  reward: string;
  desc: string;
}

/** Steps for what is paid on a day, and for what is paid in all as long as the activity runs. */
export class DailyRechargeProxy extends RechargeProxy<TierRecord> {
  static readonly NAME = 'DailyRechargeProxy';
  protected readonly activityType = net.CmdEnumActivityType.DailyRecharge;
  private total: TierRecord | null = null;

  static get re(): DailyRechargeProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.DailyRechargeBc, this, ({ rechargeInfos: [info] }) => {
      if (info) this.info = new TierRecord(info);
      this.sendNotification(CmdCode.DailyRechargeBc);
    });
    NetMgr.it.on(CmdCode.AccRechargeBc, this, ({ rechargeInfos: [info] }) => {
      if (info) this.total = new TierRecord(info);
      this.sendNotification(CmdCode.AccRechargeBc);
    });
    AppFacade.dsp.on(NotifyName.DActivityUpdate, this, this.dealOClock);
  }

  override clear() {
    super.clear();
    this.total = null;
  }

  getActivityDailyRechargeVO(): DActivityVO | null {
    return this.getActivityVO();
  }

  getActivityAccRechargeVO(): DActivityVO | null {
    return shownActivity(net.CmdEnumActivityType.AccRecharge);
  }

  getDailyRechargeVO(): TierRecord | null {
    return this.info;
  }

  getAccRechargeVO(): TierRecord | null {
    return this.total;
  }

  /** Steps that are offered on the activity's present day. */
  getTodaysTiers(): RechargeTier[] {
    const activity = this.getActivityVO();
    const day = activity?.getStartOpenDay() ?? 0;
    const tiers = activity?.safeGetRef(DActivityRef.dailyRechargeRewardRef) ?? [];
    return tiers.filter(({ startDay = day, endDay = day }) => startDay <= day && day <= endDay);
  }

  getAllTiers(): RechargeTier[] {
    return [...(this.getActivityAccRechargeVO()?.safeGetRef(DActivityRef.dailyRechargeRewardRef) ?? [])];
  }

  askAnew(activityId: string): Promise<void> {
    return this.sendDailyRechargeInfo(activityId);
  }

  async sendDailyRechargeInfo(activityId: string): Promise<void> {
    const { rechargeInfo } = await NetMgr.it.send(CmdCode.DailyRechargeInfo, { activityId });
    this.info = new TierRecord(rechargeInfo);
    this.sendNotification(CmdCode.DailyRechargeInfo);
  }

  async sendDailyRechargeReward(activityId: string, refId: number): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.DailyRechargeReward, { activityId, refId });
    this.info?.setRewardId(reply.refId);
    showGains(reply.reward);
    this.sendNotification(CmdCode.DailyRechargeReward);
  }

  async sendAccRechargeInfo(activityId: string): Promise<void> {
    const { rechargeInfo } = await NetMgr.it.send(CmdCode.AccRechargeInfo, { activityId });
    this.total = new TierRecord(rechargeInfo);
    this.sendNotification(CmdCode.AccRechargeInfo);
  }

  async sendAccRechargeReward(activityId: string, refId: number): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.AccRechargeReward, { activityId, refId });
    this.total?.setRewardId(reply.refId);
    showGains(reply.reward);
    this.sendNotification(CmdCode.AccRechargeReward);
  }
}
