// The guild: what its members give and get, how it grows, and whom it fights.
import { critFor, daily, dodgeFor, heroAt, sharedBoss, step, worth } from './balance';
import { type Gift, times } from './gifts';

export const topGuildLevel = 10;

/** The guild of the other captains: it is there from the first day, and one who plays alone has company. */
export const others = {
  name: '炖菜锅船团',
  members: 24,
  /** Parts of them who donate in each way on a day, as often as they may. */
  donate: [0.7, 0.25, 0.08],
  /** It calls its beast every other day, so many seconds after a player of it has come aboard in the evening. */
  bossEvery: 2,
  bossAfter: 300,
  /** Minutes after midnight. */
  eveningFrom: 18 * 60,
};
/** So many fight a guild's beast, the player among them. */
export const hunters = { least: 8, most: 12 };
/** Experience at which it has each level: some 25 members bring 700 to 900 a day. */
const experience = [0, 200, 900, 2400, 5000, 9000, 15000, 24000, 36000, 52000];

/** `GuildLevelRef` */
export const guildLevel = (level: number) => ({
  memberLimit: 28 + 2 * level, // the other captains leave room for the player from the first day
  vicePresidentLimit: 1 + Math.ceil(level / 3),
  guildExp: experience[level - 1],
  dailyGuildExpLimit: 1000 + 300 * level,
});

/** `GuildBadgeRef`: the halves of a flag, each with the guild's level that unlocks it. */
export const flags = {
  badges: {
    ...{ anchor: 1, skull: 1, parrot: 1, crab: 1, compass: 1, octopus: 2 },
    ...{ turtle: 2, whale: 3, shark: 4, trident: 5, crown: 7, dragon: 9 },
  },
  cloths: { orange: 1, blue: 1, red: 1, green: 1, purple: 2, teal: 3, sunrise: 4, storm: 6 },
};
/** As tables number them. */
export const flagOf = (cloth: keyof typeof flags.cloths, badge: keyof typeof flags.badges) => ({
  baseMapRefId: Object.keys(flags.cloths).indexOf(cloth) + 1,
  badgeRefId: Object.keys(flags.badges).indexOf(badge) + 1,
});

/** `GuildConfigRef`; times in seconds. */
export const guildRules = {
  createCost: ['bound-diamond', 100],
  changeNameCost: ['diamond', 100],
  guildApplyTimes: 5,
  /** Whoever leaves thinks it over for an hour, not for a day. */
  quitCdTime: 3600,
  challengeBossTimes: 3,
  bossPrepareTime: 60,
  bossBattleTime: 600,
} as const;

/** What a member earns on a full day of everything: donations, chests and a boss every other day. */
const fullDay = worth('contribution', daily('guild', 30));
const part = (share: number): Gift => ['guild-contribution', Math.round(fullDay * share)];

/** `GuildConstructionRef`: the first is free; wood has few other uses; diamonds may be bound ones. */
export const donations: readonly { name: string; guildExp: number; count: number; cost: Gift; reward: Gift }[] = [
  { name: '搭把手', guildExp: 20, count: 1, cost: ['wood', 0], reward: part(0.2) },
  { name: '送木材', guildExp: 15, count: 3, cost: ['wood', 3000], reward: part(0.15) },
  { name: '添钻石', guildExp: 40, count: 2, cost: ['diamond', 50], reward: part(0.25) },
];

/** `GuildConstructionBoxRef`: the fourth is reached in the evening of a common day, the fifth on one with a boss. */
export const guildChests: readonly { targetDailyGuildExp: number; reward: readonly Gift[] }[] = [
  { targetDailyGuildExp: 80, reward: [part(0.05)] },
  { targetDailyGuildExp: 200, reward: [['haul', 1]] },
  { targetDailyGuildExp: 400, reward: [['star-stone', 2]] },
  { targetDailyGuildExp: 700, reward: [['recruit-order', 1]] },
  { targetDailyGuildExp: 1000, reward: [['bound-diamond', 40]] },
];

/** `GuildSkillRef` and `GuildSkillLevelRef`. A guild of each level lets them grow by six. */
export const skillSteps = 60;
export const skillLimit = (level: number): number => 6 * level;
export const guildSkills = ['刀法', '水性', '眼力', '脚力'] as const;

export function guildSkill(name: (typeof guildSkills)[number], number: number) {
  const { level, attrs, cost } = step('guild', Math.max(1, number), skillSteps);
  const { attack, hp } = heroAt(level);
  // Two make the crew as strong as the model wants it; the others are small change.
  const small = 0.03 * (number / skillSteps);
  const value = {
    刀法: { attack: attrs.attack },
    水性: { hp: attrs.hp },
    眼力: { crit: Math.max(number, critFor(small, attack)) },
    脚力: { dodge: Math.max(number, dodgeFor(small, hp)) },
  }[name];
  const share = name === '刀法' || name === '水性' ? 1 : 0.5;
  // The first steps would be gifts, and nobody would notice them.
  return { attrs: number ? value : {}, cost: Math.round(share * Math.max(8 + 2 * number, cost * 0.4)) };
}

/** `GuildBossInsRef`: the leader takes the one nearest to the middle of those who are there. The last leaves twice as much. */
export const guildBosses = [20, 30, 40, 50, 60, 70, 80].map((level, index) => ({
  difficulty: index + 1,
  level,
  ...sharedBoss(level, 8, 200),
  dropReward: times(1 + index / 5, part(0.4), ['haul', 1], ['share', 1], ['hero-choice', 3]),
}));
/** The one that a guild of captains of a level calls. */
export const guildBossFor = (level: number) =>
  guildBosses.filter(boss => boss.level <= level + 2).at(-1) ?? guildBosses[0];

/** `GuildChallengeConfigRef`: a dozen guilds at one boss, all afternoon; who comes once has done his part. */
export const guildChallenge = {
  ...sharedBoss(55, 150, 180),
  /** Of the captains who may, so many come on a day, each for so many seconds; and so many of these blow the horn. */
  visits: { share: 0.7, seconds: 150, buyers: 0.3 },
  /** So many fight beside a player. */
  besiegers: 12,
  /** Of each member who has bought it, in ten-thousandths: for the whole guild, and for the price of a tin of wax. */
  addRate: 100,
  challengeBuffCost: ['bound-diamond', 20] satisfies Gift,
  ranks: [
    {
      minRank: 1,
      maxRank: 1,
      showReward: [
        ['honour', 200],
        ['star-stone', 8],
        ['recruit-order', 2],
      ],
    },
    {
      minRank: 2,
      maxRank: 3,
      showReward: [
        ['honour', 160],
        ['star-stone', 6],
        ['recruit-order', 1],
      ],
    },
    {
      minRank: 4,
      maxRank: 10,
      showReward: [
        ['honour', 120],
        ['star-stone', 5],
      ],
    },
    {
      minRank: 11,
      maxRank: -1,
      showReward: [
        ['honour', 80],
        ['star-stone', 3],
      ],
    },
  ] satisfies { minRank: number; maxRank: number; showReward: Gift[] }[],
};

/** `GuildGroupBuyRef`: every fourth day. The other captains buy it in the course of the day: at 18:00 it is reached. */
export const groupBuy = {
  price: 6,
  needCount: 5,
  reward: [['recruit-order', 2]] satisfies Gift[],
  groupBuyReward: [['hero-choice', 3]] satisfies Gift[],
};
