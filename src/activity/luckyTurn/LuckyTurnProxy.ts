import { type ActivityChange, ActivityProxy } from '#activity/delivery/ActivityProxy';
import { ActivityShopItems } from '#activity/delivery/ActivityShopItems';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net, type Pushes, type Replies } from '#protocol';
import { LuckyTurnRefMgr } from './LuckyTurnRefMgr';

export interface LuckyTurnResult {
  reward: ItemVO[];
  buyType: net.CmdBuyType;
  /** The fields that were hit; the wheel stops on the first. */
  refs: number[];
}

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.LuckyTurnInfo]: undefined;
    [CmdCode.LuckyTurnDigs]: LuckyTurnResult;
    [CmdCode.LuckyTurnProcessReward]: undefined;
    [CmdCode.LuckyTurnRankLocalInfo]: Replies['6403'];
    [CmdCode.LuckyTurnShopBuy]: Replies['6404'];
    [CmdCode.LuckyTurnPurchaseUpdateBc]: Pushes['6405'];
  }
}

/** The lucky wheel: how far the player has come with it, and what it holds. There is one at a time. */
export class LuckyTurnProxy extends ActivityProxy {
  static readonly NAME = 'LuckyTurnProxy';
  protected readonly activityType = net.CmdEnumActivityType.LuckyTurn;
  private info: net.CmdLuckyTurnInfo | null = null;
  private refMgr: LuckyTurnRefMgr | null = null;
  private readonly shopItems = new ActivityShopItems();

  static get re(): LuckyTurnProxy {
    return proxyOf(this);
  }

  override onRegister() {
    super.onRegister();
    NetMgr.it.on(CmdCode.LuckyTurnPurchaseUpdateBc, this, push => {
      this.shopItems.take({ refId: push.id, buyCount: push.count }, push.reward);
      this.sendNotification(CmdCode.LuckyTurnPurchaseUpdateBc, push);
    });
  }

  /** The day's free turn is there again. */
  override dealOClock() {
    if (this.info) this.info.dailyFreeCount = 0;
    this.sendNotification(CmdCode.LuckyTurnInfo);
  }

  clear() {
    this.info = null;
    this.refMgr?.clear();
    this.refMgr = null;
    this.shopItems.clear();
  }

  protected join(activityId: string) {
    return this.sendLuckyTurnInfo(activityId);
  }

  /** Its tables may have changed with it. */
  override updateInfo(change: ActivityChange): Promise<void> {
    if (change.type === this.activityType && change.isAdd) this.refMgr?.clear();
    return super.updateInfo(change);
  }

  // ---- questions

  getInfo(): net.CmdLuckyTurnInfo | null {
    return this.info;
  }

  getRefMgr(): LuckyTurnRefMgr | null {
    return this.refMgr;
  }

  getShopItem(refId: number): net.CmdConsumeRankShopItemVO | null {
    return this.shopItems.get(refId);
  }

  setShopItems(list: readonly net.CmdConsumeRankShopItemVO[]) {
    this.shopItems.set(...list);
  }

  // ---- requests

  async sendLuckyTurnInfo(activityId: string): Promise<void> {
    const { info } = await NetMgr.it.send(CmdCode.LuckyTurnInfo, { activityId });
    this.info = info;
    this.refMgr ??= new LuckyTurnRefMgr();
    this.refMgr.init(activityId);
    this.sendNotification(CmdCode.LuckyTurnInfo);
  }

  /** Whoever shows the wheel tells of the prizes as well. */
  async sendLuckyTurnDigs(activityId: string, buyType: net.CmdBuyType): Promise<LuckyTurnResult> {
    const { info, reward, refs } = await NetMgr.it.send(CmdCode.LuckyTurnDigs, { activityId, buyType });
    this.info = info;
    const result = { reward: ItemFactory.it.data2Items(reward), buyType, refs };
    this.sendNotification(CmdCode.LuckyTurnDigs, result);
    return result;
  }

  async sendLuckyTurnProcessReward(activityId: string, refId: number): Promise<void> {
    const { info, reward } = await NetMgr.it.send(CmdCode.LuckyTurnProcessReward, { activityId, refId });
    this.info = info;
    showGains(reward);
    this.sendNotification(CmdCode.LuckyTurnProcessReward);
  }

  async sendLuckyTurnRankLocalInfo(activityId: string, index = 1): Promise<Replies['6403']> {
    const reply = await NetMgr.it.send(CmdCode.LuckyTurnRankLocalInfo, { activityId, index });
    this.sendNotification(CmdCode.LuckyTurnRankLocalInfo, reply);
    return reply;
  }

  async sendLuckyTurnShopBuy(activityId: string, refId: number, buyCount: number): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.LuckyTurnShopBuy, { activityId, refId, buyCount });
    this.shopItems.take(reply.shopInfo, reply.reward);
    this.sendNotification(CmdCode.LuckyTurnShopBuy, reply);
  }
}
