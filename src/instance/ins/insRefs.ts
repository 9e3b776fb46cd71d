/** One instance. */
export interface InsRef {
  refId: number;
  name: string;
  /** `EInsType` */
  type: number;
  /** Who starts the fight: 1 the client, 2 the server by a push; otherwise it has begun at once. */
  timeType: number;
  /** 0: it is always open. */
  fnId: number;
  /** In seconds; -1 without a limit. */
  time: number;
  /** `EFinishType` */
  finishType: number;
  /** What the top bar counts: "1_item#item" or "2_loot#loot". */
  res: string;
  /** 1 for those of the entrance. */
  show: number;
  order: number;
  /** "1#6_7": at weekends; "2#1_7": in the month's first week; nothing: always. */
  openConfig: string;
  /** The ticket of one entry or one sweep. */
  cost: string;
  img: number;
  imgName: number;
}

export interface InsLvRef {
  insId: number;
  lv: number;
  sceneId: number;
  /** What the entrance promises. */
  preReward: string;
  // The rest is for the server.
  /** Who waits there: "monster_x_y" joined by "#", in pixels of the map. */
  refreshConfig: string;
  /** For the victory. */
  reward: string;
  /** For a sweep, which gives at once what a whole fight does. */
  switchReward: string;
  /** What each of the monsters leaves. */
  lootConfig: string;
}

/** When a fight is over, as far as the client can tell. */
export enum EFinishType {
  /** The server alone knows. */
  Server,
  Monsters,
  Loots,
  MonstersAndLoots,
  OneCampLeft,
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    InsRef: InsRef;
    InsLvRef: InsLvRef;
  }
}
