import { DActivityRef } from '#activity/delivery/DActivityRef';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { RechargeProxy } from './RechargeProxy';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.SaveMoneyRechargeInfo]: undefined;
    [CmdCode.SaveMoneyRechargeReward]: undefined;
    [CmdCode.SaveMoneyRechargeBc]: undefined;
  }
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    saveMoneyRechargeRef: SaveMoneyRechargeRef;
  }
}

/** So many days on which the player has paid something, and what the jar gives back for them. */
export interface SaveMoneyRechargeRef {
  refId: number;
  days: number;
  /** VIP experience that makes a day count. */
  amount: number;
  reward: string;
}

/** The savings jar. */
export class SaveMoneyRechargeProxy extends RechargeProxy<net.CmdSaveMoneyRechargeInfo> {
  static readonly NAME = 'SaveMoneyRechargeProxy';
  protected readonly activityType = net.CmdEnumActivityType.SaveMoneyRecharge;

  static get re(): SaveMoneyRechargeProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.SaveMoneyRechargeBc, this, ({ info }) => {
      this.info = info;
      this.sendNotification(CmdCode.SaveMoneyRechargeBc);
    });
  }

  getInfoVO(): net.CmdSaveMoneyRechargeInfo | null {
    return this.info;
  }

  getRefs(): SaveMoneyRechargeRef[] {
    return [...(this.getActivityVO()?.safeGetRef(DActivityRef.saveMoneyRechargeRef) ?? [])];
  }

  askAnew(activityId: string): Promise<void> {
    return this.sendSaveMoneyRechargeInfo(activityId);
  }

  async sendSaveMoneyRechargeInfo(activityId: string): Promise<void> {
    this.info = (await NetMgr.it.send(CmdCode.SaveMoneyRechargeInfo, { activityId })).info;
    this.sendNotification(CmdCode.SaveMoneyRechargeInfo);
  }

  async sendSaveMoneyRechargeReward(activityId: string, refId: number): Promise<void> {
    const { info, reward } = await NetMgr.it.send(CmdCode.SaveMoneyRechargeReward, { activityId, refId });
    this.info = info;
    showGains(reward);
    this.sendNotification(CmdCode.SaveMoneyRechargeReward);
  }
}
