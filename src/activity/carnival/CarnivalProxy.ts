import { BaseProxy } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { NotifyName } from '#frame/names/NotifyName';
import { TimeUtil } from '#frame/util/TimeUtil';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.TaskCarnivalShop]: undefined;
    [CmdCode.TaskCarnivalBuy]: undefined;
    [CmdCode.TaskCarnivalRechargeBc]: undefined;
  }
}

type Count = net.CmdCarnivalShopVO;
/** Counted from the captain's first. */
export const carnivalDays = 7;

/** How often the player has bought each thing at the carnival: for goods, and for money. */
export class CarnivalProxy extends BaseProxy {
  static readonly NAME = 'CarnivalProxy';

  private readonly shopping = new Dictionary<Count>();
  private readonly bundles = new Dictionary<Count>();

  static get re(): CarnivalProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.TaskCarnivalRechargeBc, this, ({ refId, count, reward }) => {
      this.bundles.set(refId, { refId, payCount: count });
      showGains(reward);
      this.sendNotification(CmdCode.TaskCarnivalRechargeBc);
    });
  }

  override dealOClock() {
    if (TimeUtil.openServerDay <= carnivalDays) this.sendTaskCarnivalShop();
    // Its sign on the main screen goes with the last day.
    if (TimeUtil.getStartDay(C_Player.createTime) > carnivalDays) this.sendNotification(NotifyName.FnCellRefresh);
  }

  clear() {
    this.shopping.clear();
    this.bundles.clear();
  }

  getCarnivalShopping(refId: number): Count | null {
    return this.shopping.get(refId);
  }

  getCarnivalBuy(refId: number): Count | null {
    return this.bundles.get(refId);
  }

  async sendTaskCarnivalShop() {
    const { payInfo, rechargeInfo } = await NetMgr.it.send(CmdCode.TaskCarnivalShop);
    this.clear();
    for (const count of payInfo) this.shopping.set(count.refId, count);
    for (const count of rechargeInfo) this.bundles.set(count.refId, count);
    this.sendNotification(CmdCode.TaskCarnivalShop);
  }

  async sendTaskCarnivalBuy(refId: number) {
    const { reward } = await NetMgr.it.send(CmdCode.TaskCarnivalBuy, { refId });
    this.shopping.set(refId, { refId, payCount: (this.shopping.get(refId)?.payCount ?? 0) + 1 });
    showGains(reward);
    this.sendNotification(CmdCode.TaskCarnivalBuy);
  }
}
