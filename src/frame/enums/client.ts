// States, kinds and options of the client alone.

/** The four layers of the stage, bottom to top. The layers' nodes bear the names. */
export enum ELayerType {
  Scene = 0,
  UI = 1,
  Guide = 2,
  Top = 3,
}

/** What has happened to an item of the bag. Notifications carry the name. */
export enum EBagOperate {
  None = 0,
  Add = 1,
  Remove = 2,
  UpdatePlus = 3,
  UpdateReduce = 4,
  UpdateEqual = 5,
}

/** Frame animation round an item cell. */
export enum EQualityAni {
  Common = 0,
  Rare = 1,
}

/** A value beside another. */
export enum EArrowState {
  None = 0,
  Up = 1,
  Equal = 2,
  Down = 3,
}

/** `CountDown` and `OnGoing` count as running. */
export enum EActivityState {
  NoStart = 0,
  CountDown = 1,
  OnGoing = 2,
  End = 3,
}

/** What is done to a gem's slot. */
export enum EGemState {
  Replace = 0,
  Unload = 1,
  Mosaic = 2,
}

/** Kinds of battle passes. */
export enum EZhanLingType {
  Level = 1,
  TiLi = 2,
  Stage = 3,
}

export enum EZhanLingReceiveType {
  canReceive = 0,
  unLuxuryReceive = 1,
  unReceive = 2,
  alrReceive = 3,
}

export enum EReceiveState {
  canReceive = 0,
  unReceive = 1,
  alrReceive = 2,
}

/** Effect 1 spares the ads. */
export enum EMonthlyCardEffect {
  Effect1 = 1,
}

export enum EAdGameItemId {
  Market = 8,
}

/** A hero's cell in lists of heroes. */
export enum EGeneralItemType {
  /** A hero whom the player has. */
  None = 0,
  /** A free place of the line-up. */
  canFight = 1,
  /** A closed one: the card's data is its number. */
  Lock = 2,
  NotHave = 3,
}

/** Filters of the equipment to take apart. */
export enum EEquipDecType {
  Steps = 0,
  Order = 1,
  GeneralType = 2,
  Area = 3,
}

/** Options of the automatic recruit. */
export enum ELotteryAutoType {
  Order = 0,
  Multiple = 1,
  UseMasonry = 2,
  UseMasonryOrder = 3,
  UseMasonryType = 4,
}

/** Buttons of the menu on another player. */
export enum PlayerBtnTypeEnum {
  See = 1,
  ApplyFriend = 2,
  RemoveFriend = 3,
  Private = 4,
  Block = 5,
  LiftBlock = 6,
}
