// The tables of both battles of camps. Each battle has its own set, of the same shape.

/** One row. Times are seconds. */
export interface CampConfigRef {
  /** The battle is opened at its level 1. */
  insId: number;
  /** From the moment in which all are there to the first shot. */
  insStart: number;
  /** Until a fallen crew stands again. */
  rebirth: number;
  /** Battles a day. */
  dailyCount: number;
  desc: string;
  /** The rules on the page from which one goes there, and those in the battle. */
  ruleId: number;
  ruleId1: number;
}

/** One row. */
export interface CampSubRef {
  subId: string;
  winReward: string;
  deuceReward: string;
  loseReward: string;
}

/** Two rows; the first camp is the one on the left. */
export interface CampRef {
  campId: number;
  desc: string;
  /** Where it lands; pixels of the map. */
  x: number;
  y: number;
}

/** What places among all captains bring; `max` -1 for no end. */
export interface CampRankRef {
  min: number;
  max: number;
  showReward: string;
}

/** A place to hold. It brings its camp `opScore` every `opInterval` seconds. */
export interface VarazizazuPosRef {
  id: number;
  desc: string;
  colour: string;
  opScore: number;
  opInterval: number;
  x: number;
  y: number;
  radius: number;
  /** It belongs to whoever has pulled it so far. */
  maxScore: number;
}

/** What a kind of boss brings to a camp. */
export interface VuzOzozuzBossRef {
  refreshConfig: number;
  opCamp: number;
}

export interface VuzOzozuzBossAttrRef {
  monsterId: number;
  refreshConfig: number;
  colour: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    VarazizazuRef: CampConfigRef;
    VarazizazuSubRef: CampSubRef;
    VarazizazuCampRef: CampRef;
    VarazizazuRankRef: CampRankRef;
    VarazizazuPosRef: VarazizazuPosRef;
    VuzOzozuzRef: CampConfigRef;
    VuzOzozuzSubRef: CampSubRef;
    VuzOzozuzCampRef: CampRef;
    VuzOzozuzRankRef: CampRankRef;
    VuzOzozuzBossRef: VuzOzozuzBossRef;
    VuzOzozuzBossAttrRef: VuzOzozuzBossAttrRef;
  }
}
