import { DActivityRef } from '#activity/delivery/DActivityRef';
import { SysLog } from '#frame/log/loggers';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { RechargeProxy } from './RechargeProxy';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.SignInRechargeInfo]: undefined;
    [CmdCode.SignInRechargeReward]: undefined;
    [CmdCode.SignInCountReward]: undefined;
    [CmdCode.SignInRechargeBc]: undefined;
  }
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    signInRechargeRef: SignInRechargeRef;
    signInRechargeCountRef: SignInRechargeCountRef;
  }
}

/** The gift of one of the days that come in turn, for whoever pays so much VIP experience on it. */
export interface SignInRechargeRef {
  refId: number;
  days: number;
  amount: number;
  reward: string;
  /** The one that is praised. */
  reward2: string;
}

/** A gift for so many days in a row. */
export interface SignInRechargeCountRef {
  refId: number;
  days: number;
  reward: string;
}

/** Signs in by paying something, day after day. */
export class SignProxy extends RechargeProxy<net.CmdSignInRechargeInfo> {
  static readonly NAME = 'SignProxy';
  protected readonly activityType = net.CmdEnumActivityType.SignInRecharge;

  static get re(): SignProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.SignInRechargeBc, this, ({ info }) => {
      this.info = info;
      this.sendNotification(CmdCode.SignInRechargeBc);
    });
  }

  getSignVO(): net.CmdSignInRechargeInfo | null {
    return this.info;
  }

  getCountRefs(): SignInRechargeCountRef[] {
    return this.getActivityVO()?.safeGetRef(DActivityRef.signInRechargeCountRef) ?? [];
  }

  /** Today's, as the server counts the days. */
  getDayRef(): SignInRechargeRef | undefined {
    return this.getDayRefs().find(({ days }) => days === this.info?.nowDay);
  }

  /** The same; the first day's where the server's has no row. */
  getShownDayRef(): SignInRechargeRef | undefined {
    const row = this.getDayRef();
    if (!row && this.info) SysLog.error(`******连续签到天数没配置,临时处理请检查:****${this.info.nowDay}`);
    return row ?? this.getDayRefs()[0];
  }

  getDayRefs(): SignInRechargeRef[] {
    return this.getActivityVO()?.safeGetRef(DActivityRef.signInRechargeRef) ?? [];
  }

  askAnew(activityId: string): Promise<void> {
    return this.sendSignInRechargeInfo(this.activityType, activityId);
  }

  async sendSignInRechargeInfo(type: number, activityId: string): Promise<void> {
    this.info = (await NetMgr.it.send(CmdCode.SignInRechargeInfo, { type, activityId })).info;
    this.sendNotification(CmdCode.SignInRechargeInfo);
  }

  async sendSignInRechargeReward(refId: number, type: number, activityId: string): Promise<void> {
    const { info, reward } = await NetMgr.it.send(CmdCode.SignInRechargeReward, { refId, type, activityId });
    this.info = info;
    showGains(reward);
    this.sendNotification(CmdCode.SignInRechargeReward);
  }

  async sendSignInCountReward(refId: number, type: number, activityId: string): Promise<void> {
    const { info, reward } = await NetMgr.it.send(CmdCode.SignInCountReward, { refId, type, activityId });
    this.info = info;
    showGains(reward);
    this.sendNotification(CmdCode.SignInCountReward);
  }
}
