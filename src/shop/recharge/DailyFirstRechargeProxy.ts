import { DActivityRef } from '#activity/delivery/DActivityRef';
import { EDailyFirstRechargeType } from '#frame/enums/shared';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { PayProxy } from '../pay/PayProxy';
import { RechargeProxy } from './RechargeProxy';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.DailyFirstRechargeActivityInfo]: undefined;
    [CmdCode.DailyFirstRechargeActivityReward]: undefined;
    [CmdCode.DailyFirstRechargeActivityInfoBc]: undefined;
  }
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    dailyFirstRechargeConfigRef: { refId: number };
    dailyFirstRechargeRef: DailyFirstRechargeRef;
  }
}

export interface DailyFirstRechargeRef {
  /** Of the activity. */
  day: number;
  /** What the gifts are worth. */
  costNum: number;
  /** By buying one thing, or by paying so much. */
  type: EDailyFirstRechargeType;
  productId: number;
  /** In VIP experience. */
  target: number;
  reward: string;
  /** The great one among them; not every day has one. */
  totalReward: string;
}

/** A gift for the first thing that is paid on a day. */
export class DailyFirstRechargeProxy extends RechargeProxy<net.CmdDailyFirstRechargeActivityVo> {
  static readonly NAME = 'DailyFirstRechargeProxy';
  protected readonly activityType = net.CmdEnumActivityType.dailyFirstRecharge;

  static get re(): DailyFirstRechargeProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.DailyFirstRechargeActivityInfoBc, this, ({ activity }) => {
      this.info = activity;
      this.sendNotification(CmdCode.DailyFirstRechargeActivityInfoBc);
    });
  }

  isOpen(): boolean {
    return !!this.getActivityVO()?.isOpen;
  }

  getActivityInfo(): net.CmdDailyFirstRechargeActivityVo | null {
    return this.info;
  }

  getDayRef(): DailyFirstRechargeRef | undefined {
    const activity = this.getActivityVO();
    const today = activity?.getStartOpenDay();
    return activity?.safeGetRef(DActivityRef.dailyFirstRechargeRef)?.find(({ day }) => day === today);
  }

  /** He has paid what the day asks for. */
  isEarned(): boolean {
    const { type, productId, target } = this.getDayRef() ?? {};
    if (type === EDailyFirstRechargeType.direct)
      return (PayProxy.re.getRechargeVOByProductId(productId!)?.payTimes ?? 0) > 0;
    return type === EDailyFirstRechargeType.summation && (this.info?.dailyVipExp ?? 0) >= target!;
  }

  askAnew(): Promise<void> {
    return this.sendDailyFirstRechargeActivityInfo();
  }

  async sendDailyFirstRechargeActivityInfo(): Promise<void> {
    this.info = (await NetMgr.it.send(CmdCode.DailyFirstRechargeActivityInfo)).activity;
    this.sendNotification(CmdCode.DailyFirstRechargeActivityInfo);
  }

  async sendDailyFirstRechargeActivityReward(day: number): Promise<void> {
    const { activity, reward } = await NetMgr.it.send(CmdCode.DailyFirstRechargeActivityReward, { day });
    this.info = activity;
    showGains(reward);
    this.sendNotification(CmdCode.DailyFirstRechargeActivityReward);
  }
}
