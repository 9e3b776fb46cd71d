// Ids that the tables and the server use too.

/** Of items, equipment and heroes. `All` is one past the last. */
export enum EQuality {
  White = 0,
  Green = 1,
  Blue = 2,
  Purple = 3,
  Orange = 4,
  Red = 5,
  Color = 6,
  All = 7,
}

/** Where a function's button stands on the main screen. */
export enum EFnPos {
  None = 0,
  Center = 1,
  LeftTop = 2,
  Top = 3,
  RightTop = 4,
  LeftBottom = 5,
  Bottom = 6,
  RightBottom = 7,
  Left = 8,
  Right = 9,
  MainCity = 100,
  Home = 101,
}

export const EFnType = { Normal: 0, Activity: 1, Combine: 2 } as const;

/** First field of an open condition: 1 player level, 2 an NPC, 3 monsters, 9 items, 19 and 25 equipment of a quality, 20 and 21 instances, 23 a scene, 27 another function, 31 an NPC's own condition, 48 a span of levels, 49 a main task. */
export enum ECondType {
  T1 = 1,
  T2 = 2,
  T3 = 3,
  T9 = 9,
  T19 = 19,
  T20 = 20,
  T21 = 21,
  T23 = 23,
  T25 = 25,
  T27 = 27,
  T31 = 31,
  T48 = 48,
  T49 = 49,
}

export enum EItemEffect {
  Gift = 9,
  OptionalGift = 10,
  Compound = 15,
}

/** How an item is used from the bag. */
export enum EItemUse {
  None = 0,
  One = 1,
  Multi = 2,
  Jump = 3,
}

export enum ESaleType {
  None = 0,
  Decompose = 1,
  Sale = 2,
}

/** The feature that an item belongs to. */
export enum EItemFnType {
  Unknow = 0,
  MountReinExp = 5,
  Mount = 6,
  Pet = 7,
  Gem = 8,
  Suit = 9,
  Personality = 10,
  Treasure = 11,
  TreasureMaterial = 12,
  DevilFruit = 13,
  ExpWater = 14,
  ModuleConsumeRank = 15,
  PirateReport = 16,
  PetRareCost = 17,
  MountRareCost = 18,
}

export enum EPersonalityType {
  Avatar = 2,
  AvatarFrame = 3,
  Title = 5,
}

/** The block of the attribute list in which an attribute stands. */
export enum EAttrShowType {
  Base = 1,
  Advanced = 2,
  Special = 3,
}

/** How a market offer is had. */
export enum EMarketType {
  Free = 1,
  Task = 2,
  Buy = 3,
  Pay = 4,
  AD = 5,
}

/** What brings up a limited-time gift. */
export enum ELimitTimeGiftCondType {
  Failed = 1,
  PlayerLevel = 2,
  GetGeneral = 3,
  VipLevel = 4,
  FirstMap = 5,
  OpenUnlock = 6,
}

export enum EDailyFirstRechargeType {
  direct = 1,
  summation = 2,
}

export enum OneGiftType {
  Normal = 0,
  /** All of a day's packs together. */
  Special = 1,
}

export enum ERankShowType {
  Rank = 1,
}

export enum EChatFaceType {
  Image = 0,
  Spine = 1,
}

/** What a privilege gives more of: instances, tower rewards, resources, boxes. */
export enum PrivilegeEnum {
  PrivilFuBen = 1,
  PrivilTower = 2,
  PrivilYw = 3,
  PrivilYwBx = 4,
}

/** Cross-server functions, as the server groups name them. */
export enum FunctionId {
  KuaFuChat = 1,
  Varazizazu = 8,
  VuzOzozuz = 9,
  kfRank = 11,
}

/** Behaviours that the map reports to the server. */
export enum EBehaviorType {
  LockCamp = 0,
  AddBuff = 1,
}

/** Why an ad is watched, as the platform kit is told. */
export enum EAdCodeType {
  Task = '1',
  Box = '2',
  DirectPurchase = '3',
}

/** What somebody is to the player. */
export enum EFriendType {
  Friend = 1,
  Black = 2,
  Apply = 3,
}

export enum EFriendOpera {
  Remove = 1,
  Block = 2,
  Unblock = 3,
}

export enum EApplyOpera {
  Accept = 1,
  Reject = 2,
  AcceptAll = 3,
  RejectAll = 4,
}

export enum EEmailState {
  Unread = 0,
  Read = 1,
  /** What came along has been taken. */
  Received = 2,
  Delete = 3,
}
