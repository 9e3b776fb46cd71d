import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { StrUtil } from '#frame/util/StrUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { EAuthority, EBuyType, EShopId } from './EShop';
import { type ShopItemRef, ShopRefMgr } from './ShopRefMgr';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The shops that were asked for; none at the first data. */
    [CmdCode.ShopInfo]: readonly number[];
    /** The shop. */
    [CmdCode.ShopPurchaseItem]: number;
    [CmdCode.ShopRefresh]: undefined;
    [CmdCode.ShopPurchaseRechargeBc]: undefined;
  }
}

const stockNames: Partial<Record<number, string>> = {
  [EBuyType.Day]: '本日限购:',
  [EBuyType.Lifetime]: '终身限购:',
  [EBuyType.Week]: '本周限购:',
  [EBuyType.Month]: '本月限购:',
};

/** The places that the player holds in lists, by whoever keeps them. 0: none. */
export const ranks = { arena: () => 0 };

/** What must hold before a thing may be bought, and what to say while it does not. */
const authorities: Partial<Record<number, [isMet: (need: number) => boolean, text: string]>> = {
  [EAuthority.Level]: [need => C_Player.level >= need, '角色等级到达{0}购买'],
  [EAuthority.VipLevel]: [need => C_Player.vipLevel >= need, 'VIP等级到达{0}购买'],
  [EAuthority.ArenaRank]: [need => ranks.arena() > 0 && ranks.arena() <= need, '竞技排名到达{0}购买'],
};

const { Diamond, BindingDiamond, Area, Week, Monthly, Lifetime } = EShopId;
/** Whose stock the day may renew. */
const daily = [Diamond, BindingDiamond, Area, Week, Monthly, Lifetime];

/** What the player has bought in each shop. How much is left, and whether he may, follows from the tables. */
export class ShopProxy extends BaseProxy {
  static readonly NAME = 'ShopProxy';

  private shops: net.CmdShopVO[] = [];

  static get re(): ShopProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.ShopPurchaseRechargeBc, this, ({ shopId, item, reward }) => {
      this.setItem(shopId, item);
      showGains(reward);
      this.sendNotification(CmdCode.ShopPurchaseRechargeBc);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.ShopInfo, ({ shops }) => this.merge(shops, []));
  }

  override dealOClock() {
    void this.requestShopInfo(daily);
  }

  private merge(shops: readonly net.CmdShopVO[], asked: readonly number[]) {
    for (const shop of shops) {
      const index = this.shops.findIndex(({ shopId }) => shopId === shop.shopId);
      if (index < 0) this.shops.push(shop);
      else this.shops[index] = shop;
    }
    this.sendNotification(CmdCode.ShopInfo, asked);
  }

  private setItem(shopId: number, item: net.CmdShopItemVO) {
    const items = this.getItemsByShopId(shopId)?.item;
    const index = items?.findIndex(({ refId }) => refId === item.refId) ?? -1;
    if (index >= 0) items![index] = item;
  }

  getItemsByShopId(shopId: number): net.CmdShopVO | undefined {
    return this.shops.find(shop => shop.shopId === shopId);
  }

  // ---- requests

  async requestShopInfo(shopIds: readonly number[]): Promise<void> {
    const { shops } = await NetMgr.it.send(CmdCode.ShopInfo, { shopId: [...shopIds] });
    this.merge(shops, shopIds);
  }

  /** The first thing that lacks ends it, and the player learns where to get it. */
  async requestShopPurchaseItem(shopId: number, itemRefId: number, count = 1): Promise<void> {
    if (!count) return;
    const cost = ItemFactory.it.key2Items(ShopRefMgr.it.getItemRef(itemRefId)?.price, count);
    if (!cost.every(item => GoodsUtils.goodsCheck(item))) return;
    const fields = { shopId, shopItemRefId: itemRefId, count };
    const { item, reward } = await NetMgr.it.send(CmdCode.ShopPurchaseItem, fields);
    this.setItem(shopId, item);
    showGains(reward);
    this.sendNotification(CmdCode.ShopPurchaseItem, shopId);
  }

  /** Other goods take the place of those on sale. */
  async requestShopRefresh(shopId: number): Promise<void> {
    const { item, refreshInfo } = await NetMgr.it.send(CmdCode.ShopRefresh, { shopId });
    const shop = this.getItemsByShopId(shopId);
    if (shop) Object.assign(shop, { item, refreshInfo });
    this.sendNotification(CmdCode.ShopRefresh);
  }

  /** How often the player may; kind 0 is without a cost. */
  getShopRefreshCount(shopId: number, kind: number): number {
    const rows = ShopRefMgr.it.getRefreshRefs(shopId);
    const row = rows.find(({ vipRefId }) => vipRefId === C_Player.vipLevel) ?? rows.at(-1);
    return row?.[kind === 0 ? 'freeRefreshCount' : 'itemRefreshCount'] ?? 0;
  }

  // ---- rules

  isItemUnlock(row: ShopItemRef | null): boolean {
    return !!row && (authorities[row.purchaseAuthority]?.[0](row.parameter) ?? true);
  }

  textItemUnlock(row: ShopItemRef | null): string {
    const text = row && authorities[row.purchaseAuthority]?.[1];
    return text ? StrUtil.format(text, row.parameter) : '';
  }

  /** Stands before how many are left; empty where no period counts. */
  getStockName(row: ShopItemRef): string {
    return stockNames[Math.trunc(row.buyType)] ?? '';
  }

  clear() {
    this.shops = [];
  }
}
