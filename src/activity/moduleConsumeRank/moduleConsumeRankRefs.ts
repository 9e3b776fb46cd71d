/** The wishes of a festival. */
export interface ModuleConsumeRankConfigRef {
  fnId: number;
  /** What the points are called. */
  title: string;
  nameTitle: string;
  bg: string;
  ruleId: number;
  /** The festival's tasks: their function and picture. */
  taskFnId: number;
  taskBg: string;
}

export enum EModuleShopType {
  Gift = 1,
  Shop = 2,
}

export enum EModuleRefresh {
  Daily = 1,
  Activity = 2,
}

/** A pack of gifts, or something to be had for points. */
export interface ModuleConsumeRankShopItemRef {
  refId: number;
  type: EModuleShopType;
  name: string;
  item: string;
  /** Of a pack: none is for nothing, unless it is a product for money. */
  cost: string;
  /** How often it can be had. For packs, 0 is without limit. */
  count: number;
  refreshType: EModuleRefresh;
  productId: number;
  /** So many points must have been won in all. */
  popularity: number;
  lockDesc: string;
}

export interface ModuleWishCostRef {
  refId: number;
  /** Wishes at once: 1 or 10. */
  times: number;
  /** What one wishes on, and what it costs for want of them. */
  itemCost: string;
  cost: string;
}

export interface ModuleWishConfigRef {
  scoreItem: number;
}

export interface ModuleRewardShowRef {
  refId: number;
  /** The class of the prize; 1 are the great ones. */
  type: number;
  /** 1 for those that float around the wonder. */
  show: number;
  reward: string;
  name: string;
  /** Its chance, as players read it. */
  probability: string;
  /** The same beside those of the others. */
  weight: number;
}

/** A gift for so many wishes. */
export interface ModuleWishProcessRewardRef {
  refId: number;
  /** Where the bar begins on which it stands. */
  min: number;
  needCount: number;
  reward: string;
}

export interface ModuleConsumeRankTaskRef {
  refId: number;
  /** The day from which on it counts. */
  days: number;
  name: string;
  reward: string;
  count: number;
  /** Where one does it. */
  eventId: number;
}

/** What places in the rank are worth: "4#10". */
export interface ModuleConsumeRankRewardRef {
  refId: number;
  range: string;
  reward: string;
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    moduleConsumeRankConfigRef: ModuleConsumeRankConfigRef;
    moduleConsumeRankRewardRef: ModuleConsumeRankRewardRef;
    moduleConsumeRankShopItemRef: ModuleConsumeRankShopItemRef;
    moduleConsumeRankTaskRef: ModuleConsumeRankTaskRef;
    moduleWishConfigRef: ModuleWishConfigRef;
    moduleWishCostRef: ModuleWishCostRef;
    moduleRewardShowRef: ModuleRewardShowRef;
    moduleWishProcessRewardRef: ModuleWishProcessRewardRef;
    commonNormalRewardRef: { refId: number };
    commonBigRewardRef: { refId: number };
  }
}
