// Four to six friends: donations, a tower of bosses whose wounds stay open all week, and one evening of fights.
import type { ItemName } from '../tables/ids';
import { heroAt, type Strength, sharedBoss } from './balance';
import { type Gift, times } from './gifts';

export const topTeamLevel = 10;

/** `TeamLvRef`: a spoonful of strength that no reference crew counts on. */
export function teamLevel(level: number) {
  const own: Strength = heroAt(45 + 5 * level);
  const share = 0.002 * level;
  return {
    exp: [300, 600, 1000, 1600, 2400, 3400, 4600, 6000, 8000, 0][level - 1],
    teamNum: 4 + Math.floor(level / 4),
    attrs: { attack: Math.round(own.attack * share), hp: Math.round(own.hp * share) },
    reward: level > 1 ? times(level, ['star-stone', 2], ['haul', 0.5]) : [],
  };
}

/** `TeamDonateRef`: what is left over in every bag at this level, and a little of what is dear. */
export const teamDonations: readonly { item: ItemName; count: number; exp: number; reward: Gift; limit: number }[] = [
  { item: 'wood', count: 4000, exp: 10, reward: ['team-contribution', 10], limit: 5 },
  { item: 'stone', count: 30, exp: 10, reward: ['team-contribution', 10], limit: 3 },
  { item: 'mount-feed', count: 10, exp: 5, reward: ['team-contribution', 5], limit: 3 },
  { item: 'pet-feed', count: 10, exp: 5, reward: ['team-contribution', 5], limit: 3 },
  { item: 'diamond', count: 50, exp: 30, reward: ['team-contribution', 60], limit: 2 },
];

/** `TeamConfigRef`; times in seconds. */
export const teamRules = {
  cost: ['bound-diamond', 100],
  modifyCost: ['diamond', 50],
  nameLmt: 8,
  /** Each member may fight so long a day. */
  bossSec: 300,
  inspireTime: 1800,
  inspireCount: 3,
  inspireCost: ['bound-diamond', 30],
  /** In ten-thousandths (`TeamInspireRef`). */
  inspire: 1000,
} as const;

export const teamFloors = 60;

/** `TeamBossRef`: four who are as strong as a floor need two minutes for it, and it gets steeper. */
export function teamBoss(floor: number) {
  const level = Math.min(100, 43 + floor);
  return {
    level,
    ...sharedBoss(level, 4, 120),
    passReward: [['team-contribution', 10 + floor]] satisfies Gift[],
    reward: floor % 5 ? [] : times(1 + floor / 20, ['star-stone', 4], ['hero-choice', 2]),
  };
}

/** `TeamBossWeekRef` */
export const teamWeeks = [1, 6, 11, 16, 21, 31, 41].map((min, index, all) => ({
  min,
  max: (all[index + 1] ?? teamFloors + 1) - 1,
  reward: times(1 + index, ['team-contribution', 60], ['star-stone', 3]),
}));

/**
 * `TeamStageRef`, on Thursdays: first the registration, which has no fight, then the door opens ten minutes before each one.
 * Prizes are for all who come so far.
 */
export const teamStages = [
  { subId: 'stage_report', desc: '报名', joinNum: 0, starts: 0, size: 0 },
  { subId: 'stage_64_16', desc: '64进16', joinNum: 64, starts: 20 * 60 + 50, size: 1 },
  { subId: 'stage_16_4', desc: '16进4', joinNum: 16, starts: 21 * 60 + 5, size: 2 },
  { subId: 'stage_4_1', desc: '决赛', joinNum: 4, starts: 21 * 60 + 20, size: 3 },
].map(({ size, ...stage }, index) => ({
  ...stage,
  stage: index,
  readyTime: size ? 600 : 0,
  winReward: size ? times(size + 1, ['team-contribution', 100], ['star-stone', 4]) : [],
  loseReward: size ? times(size, ['team-contribution', 100], ['star-stone', 4]) : [],
}));
