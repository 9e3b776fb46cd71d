/** A beast that all guilds besiege. */
export interface GuildChallengeConfigRef {
  refId: number;
  name: string;
  insId: number;
  bossMonster: number;
  /** Minutes after the day's midnight. */
  startTime: number;
  endTime: number;
  challengeBuffCost: string;
}

export interface GuildChallengeBuffRef {
  refId: number;
  /** How much stronger a guild is for each member who has paid; of 10,000. */
  addRate: number;
}

/** What places bring, the first ones first. */
export interface GuildChallengeRankRewardRef {
  refId: number;
  minRank: number;
  /** -1 for all others. */
  maxRank: number;
  showReward: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    GuildChallengeConfigRef: GuildChallengeConfigRef;
    GuildChallengeBuffRef: GuildChallengeBuffRef;
    GuildChallengeRankRewardRef: GuildChallengeRankRewardRef;
  }
}
