import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import { AppFacade } from '#frame/AppFacade';
import type { InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { EBagOperate } from '#frame/enums/client';
import { EItemFnType } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { Replies } from '#protocol';
import { BagCapacityVO } from './BagCapacityVO';
import { bag } from './bag';
import { GoodsUtils } from './GoodsUtils';
import { ItemBaseProxy } from './ItemBaseProxy';
import { ItemExpBookVO } from './ItemExpBookVO';
import { ItemFactory } from './ItemFactory';
import type { ItemSource, ItemVO } from './ItemVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** An item of the bag has changed; the type is the name of an `EBagOperate`. */
    ItemRefresh: ItemVO;
    /** Once after all that came together. */
    ItemsUpdate: undefined;
    ItemCountUpdate: number;
    /** More of it is wanted. */
    GoodsAddScriptClick: ItemVO | null;
    [CmdCode.ItemUse]: undefined;
    [CmdCode.ItemSale]: undefined;
    [CmdCode.ItemCompound]: undefined;
    [CmdCode.ItemSplit]: undefined;
    [CmdCode.ItemDirectBuy]: undefined;
    [CmdCode.BagCapacity]: undefined;
    [CmdCode.ItemExpBookInfo]: undefined;
    [CmdCode.ItemExpBookBc]: undefined;
  }
}

/** The bag: all that the player holds, in step with the server. */
export class ItemProxy extends ItemBaseProxy {
  static readonly NAME = 'ItemProxy';
  /** The player has looked into the bag: usable things no longer shine. */
  openBagMain = false;
  private readonly capacities = new Dictionary<BagCapacityVO>();
  private records: Replies['1100']['records'] = [];
  private expBook: ItemExpBookVO | null = null;

  static get re(): ItemProxy {
    return proxyOf(this);
  }

  override onRegister() {
    bag.countOf = refId => this.getCount(refId);
    bag.dailyUseOf = refId => this.getDailyUseCount(refId);
    NetMgr.it.on(CmdCode.ItemBc, this, ({ itemList }) => this.refreshItems(itemList));
    NetMgr.it.on(CmdCode.ItemExpBookBc, this, ({ info }) => {
      this.setExpBook(info);
      AppFacade.it.eventAll(CmdCode.ItemExpBookBc);
    });
  }

  override getInitReqFns(): InitReqFn[] {
    return [
      initData(CmdCode.ItemList, reply => this.fill(reply)),
      initData(CmdCode.ItemExpBookInfo, ({ info }) => this.setExpBook(info)),
    ];
  }

  private fill({ item, records }: Replies['1100']) {
    for (const held of ItemFactory.it.data2Items(item)) {
      this.setItem(held);
      this.awaitRestore(held);
    }
    this.records = records;
  }

  private setExpBook(info: Replies['1113']['info']) {
    if (!info) return;
    this.expBook ??= new ItemExpBookVO();
    this.expBook.setDate(info);
  }

  // ---- changes

  private refreshItems(items: readonly ItemSource[]) {
    for (const item of items) this.refreshItem(item);
    if (items.length) AppFacade.it.eventAll(NotifyName.ItemsUpdate);
  }

  private refreshItem(data: ItemSource) {
    const item = ItemFactory.it.data2Item(data);
    const old = this.getItem(item.getId());
    const operation = this.operationOf(old, item);
    this.apply(old, item, operation);
    AppFacade.it.eventAll(NotifyName.ItemRefresh, item, EBagOperate[operation]);
    this.awaitRestore(item);
  }

  /** The server tells the new amount when it is asked, a moment after it has grown. */
  private awaitRestore({ attrs: { restoreTime }, refId }: ItemVO) {
    if (restoreTime <= 0) return;
    ExpireTimerProxy.re.add(restoreTime + 1000, { name: NotifyName.ItemCountUpdate, body: refId, type: String(refId) });
  }

  // ---- questions

  /** Unique pieces are not counted. */
  getCount(refId: number): number {
    return this.getItem(refId)?.count ?? 0;
  }

  getBagItems(type: number, unsorted = false): ItemVO[] {
    const items = this.items.filter(item => item.isType(type) && item.count > 0);
    return unsorted ? items : items.sort(GoodsUtils.sortFn);
  }

  getDailyUseCount(refId: number): number {
    return this.records.find(record => record.refId === refId)?.dailyUseCount ?? 0;
  }

  getBagCapa(type: number): BagCapacityVO | null {
    return this.capacities.get(type);
  }

  getItemExpBookVO(): ItemExpBookVO | null {
    return this.expBook;
  }

  // ---- requests

  async sendItemExpBookInfo() {
    const { info } = await NetMgr.it.send(CmdCode.ItemExpBookInfo);
    this.setExpBook(info);
    this.sendNotification(CmdCode.ItemExpBookInfo);
  }

  async sendBagCapacity(type: number[]) {
    const { capacities } = await NetMgr.it.send(CmdCode.BagCapacity, { type });
    for (const each of capacities) this.capacities.set(each.type, new BagCapacityVO(each.type, each.cur, each.max));
    this.sendNotification(CmdCode.BagCapacity);
  }

  /** Resolves with nothing when there was nothing to send. */
  async sendItemUse(refId: number, useCount: number, extParams = ''): Promise<Replies['1101'] | undefined> {
    const item = this.getItem(refId);
    if (!item) return undefined;
    if (item.fnType === EItemFnType.ExpWater && VoyageProxy.re.isMaxExp()) {
      UIUtil.showTips(Lang.w168);
      return undefined;
    }
    const reply = await NetMgr.it.send(CmdCode.ItemUse, { refId, useCount, extParams });
    if (reply.rewards.length) this.showRewards(reply.rewards);
    else UIUtil.showTips(Lang.a22);
    this.sendNotification(CmdCode.ItemUse);
    return reply;
  }

  /** By the row of the compound. */
  async sendItemCompound(refId: number, count: number) {
    const { rewards } = await NetMgr.it.send(CmdCode.ItemCompound, { refId, count });
    this.showRewards(rewards);
    this.sendNotification(CmdCode.ItemCompound);
  }

  async sendItemSplit(split: { refId: number; count: number }[]) {
    const { rewards } = await NetMgr.it.send(CmdCode.ItemSplit, { split });
    this.showRewards(rewards);
    this.sendNotification(CmdCode.ItemSplit);
    UIUtil.showTips(Lang.x159);
  }

  async sendItemSale(refId: number, saleCount: number) {
    await NetMgr.it.send(CmdCode.ItemSale, { refId, saleCount });
    this.sendNotification(CmdCode.ItemSale);
  }

  async sendItemDirectBuy(itemId: number, count: number) {
    const { reward } = await NetMgr.it.send(CmdCode.ItemDirectBuy, { itemId, count });
    this.showRewards(reward);
    this.sendNotification(CmdCode.ItemDirectBuy);
  }

  async sendItemCount(refId: number) {
    const { item } = await NetMgr.it.send(CmdCode.ItemCount, { refId });
    this.refreshItems([item]);
  }

  private showRewards(rewards: readonly ItemSource[]) {
    showGains(rewards);
  }

  override clear() {
    super.clear();
    this.capacities.clear();
    this.records = [];
    this.expBook = null;
    this.openBagMain = false;
  }
}
