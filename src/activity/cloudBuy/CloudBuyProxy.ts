import { ActivityProxy } from '#activity/delivery/ActivityProxy';
import { ActivityShopItems } from '#activity/delivery/ActivityShopItems';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net, type Pushes, type Replies } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.GetCloudBuyInfo]: undefined;
    [CmdCode.BuyCloudBuyTimes]: undefined;
    [CmdCode.CloudBuyInfoChangeBc]: undefined;
    [CmdCode.CloudBuyRankLocalInfo]: Replies['6305'];
    [CmdCode.CloudBuyShopBuy]: Replies['6306'];
    [CmdCode.CloudBuyPurchaseUpdateBc]: Pushes['6307'];
  }
}

/** An activity in which all buy together. It has no screen so far; its ranks can be shown. */
export class CloudBuyProxy extends ActivityProxy {
  static readonly NAME = 'CloudBuyProxy';
  protected readonly activityType = net.CmdEnumActivityType.CloudBuy;
  private info: net.CmdCloudBuyInfo | null = null;
  private readonly shopItems = new ActivityShopItems();

  static get re(): CloudBuyProxy {
    return proxyOf(this);
  }

  override onRegister() {
    super.onRegister();
    NetMgr.it.on(CmdCode.CloudBuyInfoChangeBc, this, ({ info }) => {
      this.info = info;
      this.sendNotification(CmdCode.CloudBuyInfoChangeBc);
    });
    NetMgr.it.on(CmdCode.CloudBuyPurchaseUpdateBc, this, push => {
      this.shopItems.take({ refId: push.id, buyCount: push.count }, push.reward);
      this.sendNotification(CmdCode.CloudBuyPurchaseUpdateBc, push);
    });
  }

  clear() {
    this.info = null;
    this.shopItems.clear();
  }

  protected join(activityId: string) {
    return this.sendGetCloudBuyInfo(activityId);
  }

  getInfo(): net.CmdCloudBuyInfo | null {
    return this.info;
  }

  getShopItem(refId: number): net.CmdConsumeRankShopItemVO | null {
    return this.shopItems.get(refId);
  }

  setShopItems(list: readonly net.CmdConsumeRankShopItemVO[]) {
    this.shopItems.set(...list);
  }

  // ---- requests

  async sendGetCloudBuyInfo(activityId: string): Promise<void> {
    this.info = (await NetMgr.it.send(CmdCode.GetCloudBuyInfo, { activityId })).info;
    this.sendNotification(CmdCode.GetCloudBuyInfo);
  }

  /** Once, or ten times. */
  async sendBuyCloudBuyTimes(activityId: string, type: net.CmdBuyType): Promise<void> {
    const { reward } = await NetMgr.it.send(CmdCode.BuyCloudBuyTimes, { activityId, type });
    if (this.info) {
      this.info.buyCount += type;
      this.info.totalCount += type;
    }
    showGains(reward);
    this.sendNotification(CmdCode.BuyCloudBuyTimes);
  }

  async sendCloudBuyRankLocalInfo(activityId: string, index = 1): Promise<Replies['6305']> {
    const reply = await NetMgr.it.send(CmdCode.CloudBuyRankLocalInfo, { activityId, index });
    this.sendNotification(CmdCode.CloudBuyRankLocalInfo, reply);
    return reply;
  }

  async sendCloudBuyShopBuy(activityId: string, refId: number, buyCount: number): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.CloudBuyShopBuy, { activityId, refId, buyCount });
    this.shopItems.take(reply.shopInfo, reply.reward);
    this.sendNotification(CmdCode.CloudBuyShopBuy, reply);
  }
}
