/** What a guild of each level is: the row of level L stands at L - 1. */
export interface GuildLevelRef {
  /** The level. */
  refId: number;
  memberLimit: number;
  vicePresidentLimit: number;
  /** Experience at which it is reached. */
  guildExp: number;
  /** The most that a day brings. */
  dailyGuildExpLimit: number;
}

/** One row. Times are seconds. */
export interface GuildConfigRef {
  refId: number;
  /** The instance of the guild's hall. */
  insId: number;
  createCost: string;
  changeNameCost: string;
  defaultDeclaration: string;
  declarationMaxLen: number;
  bulletinMaxLen: number;
  /** Guilds that one may have applied to at once. */
  guildApplyTimes: number;
  /** Between leaving one and joining another. */
  quitCdTime: number;
  /** Summons of the boss, and rewards from it. */
  challengeBossTimes: number;
  bossPrepareTime: number;
  bossBattleTime: number;
}

/** Half of a flag. The ids are unique within each type alone. */
export interface GuildBadgeRef {
  refId: number;
  /** `EGuildIconType` */
  iconType: number;
  resources: number;
  /** The guild's level that unlocks it. */
  guildLevel: number;
}

/** A way to donate. */
export interface GuildConstructionRef {
  refId: number;
  name: string;
  guildExp: number;
  /** For the donor. */
  reward: string;
  /** A count of 0: it is free. */
  costItem: string;
  /** Times a day. */
  count: number;
  /** As long as fewer were given today, a free one calls by a red point. */
  maxPrayTimes: number;
}

/** A chest that is opened by what all have given on a day. */
export interface GuildConstructionBoxRef {
  refId: number;
  targetDailyGuildExp: number;
  reward: string;
}

export interface GuildSkillRef {
  refId: number;
  show: number;
  name: string;
  icon: number;
  maxLevel: number;
}

export interface GuildSkillLevelRef {
  guildSkillRefId: number;
  level: number;
  /** Of the next level; empty at the top. */
  cost: string;
  /** What it does at this level. */
  desc: string;
  /** How much: a number, or "attribute_number". */
  value: string;
}

/** How far a skill can be raised in a guild of each level. */
export interface GuildSkillLevelLimitRef {
  guildSkillRefId: number;
  /** The guild's level. */
  refId: number;
  maxLevel: number;
}

/** Texts of the guild's log: rows 1 to 4 are `CmdGuildLogType`, 100 tells of a donation. */
export interface GuildLogRef {
  refId: number;
  content: string;
}

export interface GuildBossInsRef {
  groupId: number;
  insId: number;
  bossMonster: number;
  difficulty: number;
  dropReward: string;
  /** Days of the server on which it can be summoned; -1 has no bound. */
  startDay: number;
  endDay: number;
}

export interface GuildGroupBuyRef {
  refId: number;
  /** Buyers after whom all of them get the group's reward. */
  needCount: number;
  groupBuyReward: string;
  reward: string;
  /** What is paid for; 0 for nothing. */
  productId: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    GuildLevelRef: GuildLevelRef;
    GuildConfigRef: GuildConfigRef;
    GuildBadgeRef: GuildBadgeRef;
    GuildConstructionRef: GuildConstructionRef;
    GuildConstructionBoxRef: GuildConstructionBoxRef;
    GuildSkillRef: GuildSkillRef;
    GuildSkillLevelRef: GuildSkillLevelRef;
    GuildSkillLevelLimitRef: GuildSkillLevelLimitRef;
    GuildLogRef: GuildLogRef;
    GuildBossInsRef: GuildBossInsRef;
    GuildGroupBuyRef: GuildGroupBuyRef;
  }
}
