/** One row. The times are the server's, in minutes since the season's first midnight. */
export interface ArenaConfigRef {
  refId: number;
  /** The instances of matches and of the finals. */
  rankIns: number;
  finalIns: number;
  endRank: number;
  initBattle: number;
  startBattle: number;
  endBattle: number;
  /** Days of a season. */
  days: number;
}

/** A stretch of the season's score. One ends where the next begins. */
export interface ArenaStageRef {
  lv: number;
  name: string;
  min: number;
  /** -1 for none. */
  max: number;
  reward: string;
  desc: string;
  icon: number;
  nameIcon: number;
}

/** What places are worth, by the days since the server's opening. */
export interface ArenaRankRewardRef {
  refId: number;
  /** 1 before the finals, 2 in them. */
  type: number;
  startDay: number;
  endDay: number;
  min: number;
  max: number;
  reward: string;
  desc: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    ArenaConfigRef: ArenaConfigRef;
    ArenaStageRef: ArenaStageRef;
    ArenaRankRewardRef: ArenaRankRewardRef;
  }
}
