// Rows of the world's tables. Places are "x_y" in pixels of their map, 0 means none.

/** A tile map: `res/map/<name>.json`. */
export interface MapRef {
  refId: number;
  name: string;
}

/** Scenes that one can walk between. */
export interface SceneGroupRef {
  refId: number;
  name: string;
  /** 0 for instances; else the tab of the scene list. */
  type: number;
  initScene: number;
  /** Whether the dead come back after their time. */
  canTimeRebirth: number;
  /** Of the figures. */
  scale: number;
  /** Whether one may come back to life on the spot, and where. */
  canRebirthCurr: number;
  rebirthPosCurr: number;
  tipsType: number;
}

export interface SceneRef {
  refId: number;
  name: string;
  group: number;
  mapId: number;
  /** Where the map lies in its group. */
  splice: string;
  /** Of maps that overlap the higher one is drawn above and owns the cells. */
  zOrder: number;
  birthPos: string;
  bgm: string;
  /** 1 for those on the world map. */
  type: number;
  /** 1 if monsters and people stand on the marks in the map. */
  monsterPosition: number;
  canStop: number;
  miniMap: number;
  /** Healing in safe areas, in ten-thousandths of all hit points. */
  recHpRate: number;
  /** `EAtkStrategy` */
  strategy: number;
}

export interface SceneTransferRef {
  refId: number;
  groupId: number;
  sceneId: number;
  pos: string;
  order: number;
  /** Who must be won over first. */
  npcId: number;
  power: number;
  name: string;
  icon: number;
}

/** A part of a scene that lies in fog until somebody is won over. `refId` is the number on the map's region layer. */
export interface SceneRegionRef {
  sceneId: number;
  refId: number;
  npcId: number;
}

/** Things to fell (type 1) or to mine. */
export interface SceneLootRef {
  refId: number;
  name: string;
  type: number;
  /** Strokes until it is used up, and seconds until it grows back. */
  count: number;
  intervalTime: number;
  /** For the server: what each stroke gives. */
  reward: string;
}

export interface RefreshMonsterRef {
  refId: number;
  sceneId: number;
  monsterId: number;
  /** The mark on the map. */
  mapIndex: number;
  posX: number;
  posY: number;
  count: number;
  radius: number;
  /** 2 for a boss on the small map. */
  type: number;
}

export interface NpcRef {
  refId: number;
  sceneId: number;
  /** `ENpcType` */
  type: number;
  name: string;
  /** On the small map. */
  showName: string;
  mapIndex: number;
  posX: number;
  posY: number;
  /** Look of the skeleton. */
  ani: number;
  /** "width_height" */
  size: string;
  /** An animation and 1 if it loops: "idle_1". */
  action: string;
  /** What wins him over. */
  cost: string;
  bossId: number;
  finishCondition: string;
  /** A function or a scene, by type. */
  data: string;
  /** Who must be won over before. */
  miwuUnlockCon: number;
  mainTaskId: number;
  activeTips: string;
  /** 1 if he leaves once he is won over. */
  cmpHide: number;
  /** "x#y" */
  shipStart: string;
  shipEnd: string;
}

export interface BoxConfigRef {
  refId: number;
  /** Boxes a day. */
  initCount: number;
}

export interface BoxRef {
  refId: number;
  /** 0: dropped by a boss. */
  sceneId: number;
  showReward: string;
  // The rest is for the server.
  name: string;
  /** In seconds; 0: until it is opened. */
  aliveTime: number;
  weight: number;
  reward: string;
  /** Where it may lie, in the pixels of its map: "x_y#x_y". */
  places: string;
}

/** More boxes a day from a level on. */
export interface BoxCountRef {
  refId: number;
  lv: number;
  add: number;
}

/** Where a player enters the world: the first rule that holds. */
export interface SceneEnterRef {
  refId: number;
  sort: number;
  /** 0 always, 1 if an NPC is won over, 2 if a function is open. */
  type: number;
  unlock: number;
  sceneId: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    MapRef: MapRef;
    SceneGroupRef: SceneGroupRef;
    SceneRef: SceneRef;
    SceneTransferRef: SceneTransferRef;
    SceneRegionRef: SceneRegionRef;
    SceneLootRef: SceneLootRef;
    RefreshMonsterRef: RefreshMonsterRef;
    NpcRef: NpcRef;
    BoxConfigRef: BoxConfigRef;
    BoxRef: BoxRef;
    BoxCountRef: BoxCountRef;
    SceneEnterRef: SceneEnterRef;
  }
}
