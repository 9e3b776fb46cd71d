// Games of chance. All chances are shown as they stand here, and a draw is worth at least what it costs.
import { type Chance, type Gift, rankPrizes } from './gifts';

/** One draw of the wheel and the wishes costs a ticket of its own or as many diamonds; ten cost a little less. */
export const drawCost = { one: 60, ten: 570 };
/** On each day of a wheel or a machine these chests of the daily tasks hold a ticket or a coin. */
export const ticketChests: readonly number[] = [2, 4];
export const dailyTickets = ticketChests.length;

const chance = (of10000: number, ...gifts: readonly Gift[]): Chance => ({ of10000, gifts });

// ---- the lucky wheel

/** `luckyTurnLotteryRef`: the twelve fields as they stand on the wheel. */
export const wheel: readonly (Chance & { bigReward?: 1 })[] = [
  { ...chance(100, ['hero-choice', 30]), bigReward: 1 },
  chance(1800, ['haul', 1]),
  chance(1200, ['star-stone', 1]),
  chance(500, ['star-stone', 10]),
  chance(1000, ['talent-leaf', 10]),
  chance(1200, ['recruit-order', 1]),
  { ...chance(200, ['recruit-order', 5]), bigReward: 1 },
  chance(1800, ['logbook', 1]),
  chance(800, ['pet-feed', 10]),
  chance(100, ['bound-diamond', 200]),
  chance(800, ['mount-feed', 10]),
  chance(500, ['bound-diamond', 30]),
];

/** Turns until a great prize comes whatever the wheel says. */
export const bigRewardCount = 50;

/** `luckyTurnProcessRewardRef`: by the turns of one round; then the next round begins. */
export const wheelSteps: readonly { turn: number; needCount: number; reward: Gift }[] = [
  { turn: 1, needCount: 3, reward: ['haul', 1] },
  { turn: 1, needCount: 6, reward: ['star-stone', 3] },
  { turn: 1, needCount: 10, reward: ['recruit-order', 1] },
  { turn: 2, needCount: 10, reward: ['star-stone', 5] },
  { turn: 2, needCount: 20, reward: ['recruit-order', 2] },
  { turn: 2, needCount: 40, reward: ['hero-choice', 10] },
];

/** By turns. */
export const wheelRanks = rankPrizes(['hero-choice', 2], ['star-stone', 2]);

// ---- the capsule machine

/** It knows one price only: a coin a draw, which the shop has for diamonds. */
export const capsuleCost = {
  one: ['capsule-coin', 1],
  ten: ['capsule-coin', 10],
  coin: ['diamond', 60],
} satisfies Record<string, Gift>;

export interface Capsule {
  reward: Gift;
  count: number;
  showType: 1 | 2 | 3;
  /** Pays this part of the pool. */
  rewardRate?: number;
}

/** `eggMachineRewardRef`: two hundred capsules for everybody on the server; an empty machine is filled again. */
export const capsules: readonly Capsule[] = [
  { reward: ['bound-diamond', 1], count: 1, showType: 1, rewardRate: 0.3 },
  { reward: ['recruit-order', 10], count: 2, showType: 1 },
  { reward: ['hero-choice', 20], count: 2, showType: 1 },
  { reward: ['bound-diamond', 1], count: 4, showType: 2, rewardRate: 0.05 },
  { reward: ['star-stone', 10], count: 8, showType: 2 },
  { reward: ['recruit-order', 2], count: 10, showType: 2 },
  { reward: ['haul', 1], count: 40, showType: 3 },
  { reward: ['logbook', 1], count: 40, showType: 3 },
  { reward: ['star-stone', 1], count: 33, showType: 3 },
  { reward: ['talent-leaf', 10], count: 20, showType: 3 },
  { reward: ['pet-feed', 10], count: 20, showType: 3 },
  { reward: ['mount-feed', 10], count: 20, showType: 3 },
];
/** Of bound diamonds: what lies in it at first, and what each draw adds. */
export const pool = { first: 500, addPondNum: 5 };

const stock = capsules.reduce((all, { count }) => all + count, 0);

/** The chance of a class in a full machine, as a part of one (`showRate`). */
export const capsuleRate = (type: Capsule['showType']): number =>
  capsules.filter(({ showType }) => showType === type).reduce((all, { count }) => all + count, 0) / stock;

/** As chances, with the pool half way between full and empty machine. */
export const capsuleChances: readonly Chance[] = capsules.map(({ reward: [item, number], count, rewardRate }) =>
  chance((10_000 * count) / stock, [
    item,
    rewardRate ? Math.round(rewardRate * (pool.first + (stock / 2) * pool.addPondNum)) : number,
  ]),
);

// ---- fireworks

export const firework = { freeCount: 3, buyCost: ['diamond', 50] satisfies Gift };

export interface Firework extends Chance {
  type: 1 | 2 | 3;
}

export const fireworkNames = { 1: '满天星', 2: '大丽花', 3: '小火花' } as const;

/** `fireworksCelebrationRewardRef`, and what the item gives: whoever lights the first kind lights the sky for all. */
export const fireworks: readonly Firework[] = [
  { type: 1, ...chance(200, ['recruit-order', 5]) },
  { type: 2, ...chance(600, ['hero-choice', 3]) },
  { type: 2, ...chance(600, ['star-stone', 5]) },
  { type: 2, ...chance(600, ['talent-leaf', 24]) },
  { type: 3, ...chance(2000, ['bound-diamond', 25]) },
  { type: 3, ...chance(2000, ['pet-feed', 5]) },
  { type: 3, ...chance(2000, ['mount-feed', 5]) },
  { type: 3, ...chance(2000, ['pouch-gold', 5]) },
];

// ---- wishes, the same in all festivals

/** `moduleRewardShowRef`: kinds of prizes, the great ones first. */
export const wishes: readonly (Chance & { type: 1 | 2 | 3 })[] = [
  { type: 1, ...chance(150, ['hero-choice', 15]) },
  { type: 1, ...chance(250, ['recruit-order', 5]) },
  { type: 2, ...chance(1000, ['star-stone', 5]) },
  { type: 2, ...chance(1200, ['recruit-order', 1]) },
  { type: 2, ...chance(400, ['bound-diamond', 100]) },
  { type: 3, ...chance(2200, ['haul', 1]) },
  { type: 3, ...chance(2200, ['logbook', 1]) },
  { type: 3, ...chance(900, ['pet-feed', 10]) },
  { type: 3, ...chance(900, ['mount-feed', 10]) },
  { type: 3, ...chance(800, ['talent-leaf', 10]) },
];
export const wishNames = { 1: '大奖', 2: '好礼', 3: '心意' } as const;

/** `moduleWishProcessRewardRef`: who does his tasks comes to twenty, whoever plays long to thirty. */
export const wishSteps: readonly { min: number; needCount: number; reward: Gift }[] = [
  { min: 0, needCount: 5, reward: ['haul', 1] },
  { min: 0, needCount: 10, reward: ['star-stone', 3] },
  { min: 0, needCount: 20, reward: ['recruit-order', 2] },
  { min: 20, needCount: 30, reward: ['hero-choice', 5] },
  { min: 20, needCount: 50, reward: ['hero-choice', 10] },
];
/** Points for the rank and the festival's stall. */
export const wishScore = 10;
