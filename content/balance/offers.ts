// What can be had for money. A piece of money buys ten diamonds; every pack says what it holds and is worth three to five
// times as much, the first one a little more. None holds strength that cannot be earned. Only 连续签到 counts days in a row,
// as its page says.
import { type Gift, times, worthOf } from './gifts';

export const diamondsFor = (price: number): number => 10 * price;

/** How many times its price in diamonds something is worth. */
export const rate = (price: number, gifts: readonly Gift[]): number => worthOf(gifts) / diamondsFor(price);

// ---- cards

/** `MonthlyCardRef`: thirty days. The second also skips the pictures that one would have to watch. */
export const monthlyCards = [
  { name: '月卡', price: 30, days: 30, mainReward: ['diamond', 300], dailyReward: [['bound-diamond', 30]] },
  { name: '至尊月卡', price: 68, days: 30, mainReward: ['diamond', 680], dailyReward: [['bound-diamond', 60]] },
] satisfies { name: string; price: number; days: number; mainReward: Gift; dailyReward: Gift[] }[];

/** `PrivilegeRef`: fights that go on by themselves, and room. Their numbers (`PrivilegeFuncRef`) are small on purpose. */
export const privilegeCards = [
  /** One more try in each instance a day. */
  { price: 30, effects: { instances: 1 } },
  /** In percent. */
  { price: 45, effects: { resources: 10 } },
  /** More chests on the islands a day. */
  { price: 68, effects: { boxes: 5 } },
] satisfies { price: number; effects: { instances?: number; resources?: number; boxes?: number } }[];

// ---- packs

/** `FirstChargeDailyRef` */
export const firstCharge: Readonly<{
  price: number;
  showAt: readonly number[];
  days: readonly { name: string; reward: readonly Gift[] }[];
}> = {
  price: 6,
  /** Levels at which it may come up by itself (`GlobalRef.showFirstChargeLv`): the first is minute 46. */
  showAt: [25, 35],
  days: [
    {
      name: '今天',
      reward: [
        ['recruit-order', 1],
        ['haul', 1],
      ],
    },
    { name: '明天', reward: [['star-stone', 4]] },
    { name: '后天', reward: [['hero-choice', 3]] },
  ],
};

/** `dailySupplyRewardRef`: for seven days; whoever buys it late gets the days before as well. */
export const dailySupply = {
  price: 12,
  reward: ['diamond', 120] satisfies Gift,
  days: [
    ['haul', 1],
    ['star-stone', 2],
    ['logbook', 1],
    ['star-stone', 2],
    ['haul', 1],
    ['star-stone', 2],
    ['recruit-order', 1],
  ] satisfies Gift[],
};

export interface Pack {
  name: string;
  price: number;
  /** In bound diamonds, in place of money. */
  cost?: number;
  /** For a film. What costs none of the three is free. */
  isAd?: 1;
  gifts: readonly Gift[];
  count: number;
  /** So many each day, not in all (`refreshType` 1). */
  isDaily?: 1;
}

/** Costs nothing, or a film. */
export const isFree = ({ price, cost = 0 }: Pack): boolean => !price && !cost;

/** `directPurchaseRef`: comes again every week. Two are there each day for nothing, one costs what everybody earns. */
export const weeklyPacks: readonly Pack[] = [
  { name: '码头试吃', price: 0, gifts: [['haul', 1]], count: 1, isDaily: 1 },
  { name: '码头放映', price: 0, isAd: 1, gifts: [['star-stone', 1]], count: 1, isDaily: 1 },
  { name: '换季清仓', price: 0, cost: 100, gifts: [['star-stone', 6]], count: 3 },
  { name: '酒馆小包', price: 6, gifts: [['recruit-order', 2]], count: 3 },
  {
    name: '升星小包',
    price: 12,
    gifts: [
      ['star-stone', 12],
      ['bound-diamond', 100],
    ],
    count: 2,
  },
  {
    name: '船员大包',
    price: 30,
    gifts: [
      ['hero-choice', 15],
      ['recruit-order', 5],
    ],
    count: 1,
  },
];

/** `selectShopRef`: a fixed part, and so many things of each grade that one chooses. */
export const bundles = [
  { name: '自选小箱', price: 12, reward: ['diamond', 120], slots: [1, 1, 0], count: 2 },
  { name: '自选大箱', price: 68, reward: ['diamond', 680], slots: [3, 2, 2], count: 1 },
] satisfies { name: string; price: number; reward: Gift; slots: number[]; count: number }[];

/** For each grade, in the small box; the large one holds twice as much. All of a grade are worth the same. */
export const choices: readonly (readonly Gift[])[] = [
  [
    ['hero-choice', 5],
    ['recruit-order', 2],
    ['star-stone', 8],
  ],
  [
    ['star-stone', 4],
    ['talent-leaf', 20],
    ['tower-token', 3],
  ],
  [
    ['haul', 2],
    ['logbook', 2],
    ['pet-feed', 13],
    ['mount-feed', 13],
  ],
];

/**
 * `LimitTimeGiftRef`: one a day at most, for two hours, from level 30 on. It holds what helps with what has just gone
 * wrong; whoever has the diamonds doesn't need money.
 */
export const limitedGifts = [
  {
    condition: 'Failed',
    name: '再来一次',
    desc: '打不过也不丢人。吃饱了再去。',
    cost: 60,
    gifts: [
      ['haul', 3],
      ['star-stone', 4],
    ],
  },
  {
    condition: 'PlayerLevel',
    name: '铁匠的礼',
    desc: '30级了，添几块好料。',
    price: 6,
    gifts: [
      ['haul', 3],
      ['star-stone', 4],
    ],
  },
  {
    condition: 'GetGeneral',
    name: '迎新饭',
    desc: '新船员上船，先吃顿好的。',
    price: 6,
    gifts: [
      ['haul', 3],
      ['hero-choice', 3],
    ],
  },
] satisfies { condition: string; name: string; desc: string; cost?: number; price?: number; gifts: Gift[] }[];
export const limitedFor = 7200;
/** The first level at which one is offered. */
export const limitedFrom = 30;

// ---- what there is beside any purchase, by VIP experience: ten for a piece of money

/** What is paid in the whole week. Every tier gives a tenth of the diamonds that have led there. */
export const tiers: readonly { target: number; reward: readonly Gift[] }[] = [
  { target: 60, reward: [['star-stone', 1]] },
  { target: 300, reward: [['star-stone', 2]] },
  { target: 680, reward: [['recruit-order', 1]] },
  { target: 1280, reward: [['hero-choice', 3]] },
  { target: 3280, reward: [['hero-choice', 8]] },
];

/** One small purchase earns the day's gift: daily recharge, any recharge, the jar and the signing in, each in its week. */
export const smallPurchase = {
  target: 60,
  reward: [
    ['haul', 1],
    ['star-stone', 1],
  ] satisfies Gift[],
};
/** The jar counts days with a purchase, the signing in days in a row. Both stop at three. */
export const purchaseDays = [1, 3].map(days => ({
  days,
  reward: times(days, ['star-stone', 1], ['bound-diamond', 10]),
}));

/** All that is sold for money and can be compared, with its price: for the list in the shop, and for the test. */
export const forSale: readonly { name: string; price: number; gifts: readonly Gift[] }[] = [
  ...monthlyCards.map(({ name, price, days, mainReward, dailyReward }) => ({
    name,
    price,
    gifts: [mainReward, ...times(days, ...dailyReward)],
  })),
  { name: '首充好礼', price: firstCharge.price, gifts: firstCharge.days.flatMap(({ reward }) => reward) },
  { name: '每日补给', price: dailySupply.price, gifts: [dailySupply.reward, ...dailySupply.days] },
  ...weeklyPacks.filter(({ price }) => price),
  ...bundles.map(({ name, price, reward, slots }, large) => ({
    name,
    price,
    gifts: [reward, ...slots.flatMap((count, grade) => times(count * (1 + large), choices[grade][0]))],
  })),
  ...limitedGifts.flatMap(({ name, price, gifts }) => (price ? { name, price, gifts } : [])),
];
