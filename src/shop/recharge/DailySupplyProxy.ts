import { DActivityRef } from '#activity/delivery/DActivityRef';
import { UIUtil } from '#frame/ui/UIUtil';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { RechargeProxy } from './RechargeProxy';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.DailySupplyInfo]: undefined;
    [CmdCode.DailySupplySign]: undefined;
    [CmdCode.DailySupplyChargeBc]: undefined;
  }
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    dailySupplyConfigRef: DailySupplyConfigRef;
    dailySupplyRewardRef: DailySupplyRewardRef;
  }
}

export interface DailySupplyConfigRef {
  productId: number;
  /** What is there at once. */
  reward: string;
}

/** What comes on a day of the activity, which is its `refId`. */
export interface DailySupplyRewardRef {
  refId: number;
  reward: string;
}

/** Paid once, something each day, the days before included. */
export class DailySupplyProxy extends RechargeProxy<net.CmdDailySupplyInfo> {
  static readonly NAME = 'DailySupplyProxy';
  protected readonly activityType = net.CmdEnumActivityType.DailySupply;

  static get re(): DailySupplyProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.DailySupplyChargeBc, this, ({ info, reward }) => {
      this.info = info;
      showGains(reward);
      this.sendNotification(CmdCode.DailySupplyChargeBc);
      UIUtil.showTips('充值成功');
    });
  }

  getDailySupply(): net.CmdDailySupplyInfo | null {
    return this.info;
  }

  getConfigRef(): DailySupplyConfigRef | undefined {
    return this.getActivityVO()?.safeGetRef(DActivityRef.dailySupplyConfigRef)?.[0];
  }

  getRewardRefs(): DailySupplyRewardRef[] {
    return this.getActivityVO()?.safeGetRef(DActivityRef.dailySupplyRewardRef) ?? [];
  }

  /** Something that was paid for waits. */
  isAllGetReward(): boolean {
    const day = this.getActivityVO()?.getStartOpenDay() ?? 0;
    const { pay = false, days = [] } = this.info ?? {};
    return pay && this.getRewardRefs().some(({ refId }) => refId <= day && !days.includes(refId));
  }

  askAnew(activityId: string): Promise<void> {
    return this.sendDailySupplyInfo(activityId);
  }

  async sendDailySupplyInfo(activityId: string): Promise<void> {
    this.info = (await NetMgr.it.send(CmdCode.DailySupplyInfo, { activityId })).info;
    this.sendNotification(CmdCode.DailySupplyInfo);
  }

  async sendDailySupplySign(activityId: string): Promise<void> {
    const { info, reward } = await NetMgr.it.send(CmdCode.DailySupplySign, { activityId });
    this.info = info;
    showGains(reward);
    this.sendNotification(CmdCode.DailySupplySign);
    UIUtil.showTips('领取成功');
  }
}
