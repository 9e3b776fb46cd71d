/** One row. Durations are in seconds. */
export interface TeamConfigRef {
  refId: number;
  /** Where the arena is fought. */
  insId: number;
  /** For bosses, each member and day. */
  bossSec: number;
  /** Of founding a team, and of another name or sign. */
  cost: string;
  modifyCost: string;
  nameLmt: number;
  inspireTime: number;
  inspireCount: number;
  inspireCost: string;
}

export interface TeamIconRef {
  /** From 1 on without gaps. */
  refId: number;
  icon: number;
}

/** The tournament in its order: the registration, then the stages with their fights. */
export interface TeamStageRef {
  subId: string;
  desc: string;
  /** Seconds from the opening of the door to the fight. */
  readyTime: number;
  /** Teams that meet in it; 0 for the registration. */
  joinNum: number;
  stage: number;
  winReward: string;
  loseReward: string;
}

export interface TeamLvRef {
  lv: number;
  /** Needed to leave this level. */
  exp: number;
  teamNum: number;
  /** Skills that come with it, joined by "#". */
  skillList: string;
  attrs: string;
  reward: string;
}

export interface TeamDonateRef {
  refId: number;
  itemId: number;
  /** Items of one donation. */
  count: number;
  exp: number;
  reward: string;
  /** Donations a day; -1 for no limit. */
  limit: number;
}

/** A floor of the tower. It may have several rows, for different ages of the server; a negative day is no limit. */
export interface TeamBossRef {
  refId: number;
  startDay: number;
  endDay: number;
  monsterId: number;
  insId: number;
  passReward: string;
  /** For whoever's team has come so far. */
  reward: string;
}

export interface TeamBossWeekRef {
  refId: number;
  min: number;
  max: number;
  reward: string;
}

export interface TeamInspireRef {
  refId: number;
  /** Days of the server; a negative `max` is no limit. */
  min: number;
  max: number;
  /** The third field is the bonus in ten-thousandths. */
  attrs: string;
}

export interface TeamSkillRef {
  refId: number;
  icon: number;
  name: string;
  desc: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    TeamConfigRef: TeamConfigRef;
    TeamIconRef: TeamIconRef;
    TeamStageRef: TeamStageRef;
    TeamLvRef: TeamLvRef;
    TeamDonateRef: TeamDonateRef;
    TeamBossRef: TeamBossRef;
    TeamBossWeekRef: TeamBossWeekRef;
    TeamInspireRef: TeamInspireRef;
    TeamSkillRef: TeamSkillRef;
  }
}

/** Whether a row holds on a day of the server. */
export const holdsOn = (day: number, from: number, to: number) => (from < 0 || from <= day) && (to < 0 || day <= to);
