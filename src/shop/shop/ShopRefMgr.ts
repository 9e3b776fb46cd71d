import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { EShopId } from './EShop';

export interface ShopRef {
  id: EShopId;
  parentId: number;
  /** The item that one mostly pays with. */
  consumeResources: number;
  /** The page's title. */
  desc: string;
}

/** Something that a shop sells. */
export interface ShopItemRef {
  id: number;
  shopId: EShopId;
  sort: number;
  name: string;
  /** 0 to 5. */
  quality: number;
  /** Reward keys; without a price it is free, or paid with money. */
  item: string;
  price: string;
  /** 8 is "8折"; 0 is the full price. */
  discount2Weight: number;
  /** Names the goods a second time below the price. */
  showPrice: number;
  /** How many one may buy in a period; 0 for as many as one likes. */
  amount: number;
  /** `EBuyType` */
  buyType: number;
  /** `EAuthority`, and the number that it needs. */
  purchaseAuthority: number;
  parameter: number;
  /** A pay product. */
  productId: number;
}

/** How often a shop's goods may be changed for others, by the player's VIP level. */
export interface ShopRefreshRef {
  refId: number;
  shopRefId: number;
  vipRefId: number;
  freeRefreshCount: number;
  itemRefreshCount: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    ShopRef: ShopRef;
    ShopItemRef: ShopItemRef;
    ShopRefreshRef: ShopRefreshRef;
  }
}

/** The shops' tables. */
export class ShopRefMgr {
  private readonly shops = RefLoader.it.gainDict('ShopRef', '${ id }');
  private readonly items = RefLoader.it.gainDict('ShopItemRef', '${ id }');
  private readonly refreshes = RefLoader.it.gainDictArr('ShopRefreshRef', '${ shopRefId }');

  static get it(): ShopRefMgr {
    return single(ShopRefMgr);
  }

  getShopRef(shopId: number): ShopRef | null {
    return this.shops.get(shopId);
  }

  getItemRef(id: number): ShopItemRef | null {
    return this.items.get(id);
  }

  getRefreshRefs(shopId: number): readonly ShopRefreshRef[] {
    return this.refreshes.get(shopId) ?? [];
  }
}
