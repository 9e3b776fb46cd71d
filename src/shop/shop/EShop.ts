/** The shops, as the server numbers them. */
export enum EShopId {
  Diamond = 1,
  BindingDiamond = 2,
  Area = 3,
  Week = 6,
  Monthly = 7,
  Lifetime = 8,
  Team = 9,
}

/** For how long a purchase counts. */
export enum EBuyType {
  Day = 1,
  Lifetime = 2,
  Unlimited = 3,
  Week = 4,
  Month = 5,
}

export enum EShopType {
  Item = 1,
  General = 2,
  JianCha = 3,
  LingYan = 4,
  Guild = 6,
  Pet = 7,
  Black = 8,
  Limit = 11,
  Skin = 32,
}

export enum ESign {
  Normal = 0,
  New = 1,
  Hot = 2,
  Recommend = 3,
}

export enum EUnlockType {
  None = 0,
  Lv = 1,
}

export enum EShopShowType {
  Square = 1,
  HalfSquare = 2,
  Linear = 3,
  Package = 4,
  Other = 5,
}

export enum EShopRefreshType {
  Random = 1,
  Fix = 2,
}

/** What the player needs before he may buy a thing. */
export enum EAuthority {
  Level = 1,
  VipLevel = 2,
  ArenaRank = 5,
}
