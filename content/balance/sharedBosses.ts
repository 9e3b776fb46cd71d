// Bosses whom a whole server fights, and the battles of two camps.
import { sharedBoss } from './balance';
import { type Gift, times } from './gifts';

/** How many captains fight one of them, and how long he lasts against crews of his level. */
export const besiegers = 20;
const seconds = 150;

/** `WorldBossSubRef`: kinds 1 to 3, and the same for several servers; `lv` and `vip` as the functions ask for them. */
export const worldBosses = [
  ...[30, 35, 40, 45, 50, 60, 70, 80].map((lv, index) => ({ type: 1, lv, vip: 0, order: index + 1 })),
  ...[30, 45, 60, 75].map((lv, index) => ({ type: 2, lv, vip: 4, order: index + 1 })),
  ...[50, 65, 80].map((lv, index) => ({ type: 3, lv, vip: 0, order: index + 1 })),
].map(boss => ({
  ...boss,
  ...sharedBoss(boss.lv, boss.type === 3 ? 8 : besiegers, seconds),
  maxJoinCount: boss.type === 3 ? 16 : 40,
  enterCD: 20,
  cost: [boss.type === 2 ? 'boss-vip-count' : 'boss-count', 1] satisfies Gift,
}));

/** When he is back, in minutes: whoever looks in for a quarter of an hour finds one of his level. */
export const rest = 8;
/** Attempts that come every day (`boss-count`). */
export const dailyAttempts = 2;
/** Seconds until a fallen crew stands again, without paying. */
export const rebirth = 10;

/** `WorldBossRewardRef`: the last one gets two thirds of what the tenth gets. One more by luck, for one in five. */
export const worldBossRanks = [
  { min: 1, max: 1, size: 2 },
  { min: 2, max: 2, size: 1.7 },
  { min: 3, max: 3, size: 1.5 },
  { min: 4, max: 10, size: 1.2 },
  { min: 11, max: -1, size: 0.8 },
].map(({ size, ...rank }) => ({ ...rank, dropReward: times(size, ['haul', 1.5], ['hero-choice', 1.25]) }));
export const luckyGift: { one: number; gift: Gift } = { one: 5, gift: ['recruit-order', 1] };

// ---- camp battles

/** Of both kinds; times in seconds. Six against six: one knows everybody's name when it ends. */
export const campBattle = {
  players: 6,
  insStart: 10,
  lasts: 300,
  rebirth: 8,
  dailyCount: 2,
  /** Matched at the latest after so many seconds, with other captains for whoever is missing. */
  patience: 25,
};

/** What somebody has done, as one counts it: places he pulls, each second; crews he beats, or helps to beat. */
export const merits = { pull: 2, kill: 10, assist: 4 };

/** On the maps of both battles. */
export type Spot = 'fort' | 'lighthouse' | 'market' | 'mine' | 'pier';

const place = (at: Spot, desc: string, opScore: number) => ({
  ...{ at, desc, opScore, opInterval: 2, radius: 220 },
  ...{ maxScore: 100, perHeadAndSecond: 5 },
});

/** `VarazizazuPosRef`: camp income of each place, and how fast it is taken. Three of five win. */
export const places = [
  place('fort', '要塞', 4),
  place('lighthouse', '灯塔', 2),
  place('market', '集市', 2),
  place('mine', '矿洞', 2),
  place('pier', '码头', 2),
];

const small = { refreshConfig: 1, opCamp: 40, level: 45, ...sharedBoss(45, 2, 25), from: 0 };
const large = { refreshConfig: 2, opCamp: 160, level: 50, ...sharedBoss(50, 6, 45), from: 150 };

/**
 * `VuzOzozuzBossRef`: four small ones from the start, the large one at half time. Each stays beaten for a minute. The back
 * end makes them as strong as those who fight there.
 */
export const campBosses = [
  { at: 'lighthouse', kind: 'citun', name: '烫嘴刺鲀', ...small },
  { at: 'market', kind: 'xiewang', name: '熔岩蟹王', ...small },
  { at: 'mine', kind: 'longxiashuai', name: '红透龙虾帅', ...small },
  { at: 'pier', kind: 'wuzei', name: '喷火乌贼', ...small },
  { at: 'fort', kind: 'canglong', name: '火山沧龙', ...large },
] as const;
/** Seconds. */
export const bossRest = 60;

/** The most that a camp can have at the end; the battle ends early for whoever comes to three quarters of it. */
export const campGoal = (0.75 * campBattle.lasts * places.reduce((all, { opScore }) => all + opScore, 0)) / 2;

/** `VarazizazuSubRef` and `VarazizazuRankRef`: to lose brings two thirds; the rank counts what one did, on both sides. */
export const campRewards = {
  winReward: [
    ['honour', 60],
    ['share', 1],
  ] satisfies Gift[],
  deuceReward: [
    ['honour', 50],
    ['share', 1],
  ] satisfies Gift[],
  loseReward: [
    ['honour', 40],
    ['share', 1],
  ] satisfies Gift[],
  ranks: [
    {
      min: 1,
      max: 1,
      showReward: [
        ['honour', 30],
        ['star-stone', 3],
      ],
    },
    {
      min: 2,
      max: 3,
      showReward: [
        ['honour', 20],
        ['star-stone', 2],
      ],
    },
    {
      min: 4,
      max: -1,
      showReward: [
        ['honour', 10],
        ['star-stone', 1],
      ],
    },
  ] satisfies { min: number; max: number; showReward: Gift[] }[],
};

/** `PvpShop` shows the arena's shop (3), so these are rows of it with a price in honour: two battles buy a draw. */
export const honourShop = [
  { name: '招募令', quality: 3, gives: [['recruit-order', 1]], price: 120, limit: [3, 'Day'] },
  { name: '星辰石', quality: 3, gives: [['star-stone', 5]], price: 100, limit: [5, 'Day'] },
  { name: '自选船员碎片', quality: 3, gives: [['hero-choice', 5]], price: 200, limit: [2, 'Week'] },
  { name: '坐骑口粮', quality: 2, gives: [['mount-feed', 10]], price: 40, limit: [5, 'Day'] },
  { name: '宠物点心', quality: 2, gives: [['pet-feed', 10]], price: 40, limit: [5, 'Day'] },
] satisfies {
  name: string;
  quality: number;
  gives: Gift[];
  price: number;
  limit: [count: number, period: 'Day' | 'Week'];
}[];
