// Three festivals that run from one code, each with a look, a story and a reason of its own.
import type { ItemName } from '../tables/ids';
import { type Asks, type Gift, rankPrizes, times } from './gifts';
import type { Pack } from './offers';

export interface Festival {
  fn: 'ModuleActivity' | 'XCQD' | 'HSHD';
  /** Its pictures: `single/moduleActivity/<look>.jpg` and others. */
  look: 'beach' | 'flowers' | 'surf';
  name: string;
  /** Read at the login and on the hub: what has happened, and what one does about it. */
  story: string;
  /** One item for each; monsters drop them. */
  words: readonly [string, string, string, string];
  /** Where each word is found most often. */
  where: string;
  /** For three whole sets: a look that reminds of it. */
  keepsake: ItemName;
  /** What one wishes on. */
  wish: string;
  /** Its item; other numbers here speak of the first one. */
  wishItem: ItemName;
  /** Captains of all servers are ranked together. */
  isRemote?: true;
  /** Who is there as long as it lasts, and comes along for the points of fifteen wishes. */
  guest: readonly [item: ItemName, count: number, kind: '宠物' | '船员' | '坐骑'];
}

export const festivals: readonly Festival[] = [
  {
    fn: 'ModuleActivity',
    look: 'beach',
    name: '夏日海滩',
    story: '果果在沙滩上支起烤架，海鸥叼走了菜单，一个字一个字丢在各个岛上。把字找回来，今晚就开饭！',
    words: ['沙', '滩', '烤', '鱼'],
    where: '贝壳滩和橘帆港的怪物',
    keepsake: 'look/fox',
    wish: '许愿贝',
    wishItem: 'wish-shell',
    guest: ['pet/haitun', 1, '宠物'],
  },
  {
    fn: 'XCQD',
    look: 'flowers',
    name: '花岛庆典',
    story: '采药人把催花水当成洗澡水倒了，翠叶岛一夜开满了花。花瓣上有字，拼齐了，他请全岛喝花茶。',
    words: ['花', '开', '满', '岛'],
    where: '翠叶岛的怪物',
    keepsake: 'look/frame-flower',
    wish: '许愿花',
    wishItem: 'wish-flower',
    guest: ['hero/qinge', 10, '船员'],
  },
  {
    fn: 'HSHD',
    look: 'surf',
    name: '冲浪大赛',
    story: '去年的冠军是驮岛龟。它没报名，只是路过。今年谁能赢它？先把被浪冲散的横幅拼好！',
    words: ['乘', '风', '破', '浪'],
    where: '沉船湾的怪物',
    keepsake: 'look/frame-rainbow',
    wish: '许愿螺',
    wishItem: 'wish-conch',
    isRemote: true,
    guest: ['mount/haibao', 1, '坐骑'],
  },
];

export const festivalDays = 3;

/** `moduleSignRef`: for days on board, not in a row. */
export const festivalSign: readonly (readonly Gift[])[] = [
  [['wish-shell', 3]],
  [
    ['wish-shell', 2],
    ['logbook', 1],
  ],
  [
    ['recruit-order', 2],
    ['star-stone', 5],
  ],
];

/** `moduleConsumeRankTaskRef`: three a day, which a quarter of an hour fulfils on the way. */
export const festivalTasks: readonly { name: string; asks: Asks; reward: Gift }[][] = [
  [
    { name: '登船看看', asks: ['LoginDay', 1], reward: ['wish-shell', 1] },
    { name: '击败50只怪物', asks: ['Beat', 50], reward: ['wish-shell', 2] },
    { name: '招募3次', asks: ['Recruit', 3], reward: ['wish-shell', 1] },
  ],
  [
    { name: '进2次副本', asks: ['Instance', 2], reward: ['wish-shell', 2] },
    { name: '给船员升5级', asks: ['Training', 5], reward: ['wish-shell', 1] },
    { name: '送好友1份礼物', asks: ['FriendGift', 1], reward: ['wish-shell', 1] },
  ],
  [
    { name: '击败100只怪物', asks: ['Beat', 100], reward: ['wish-shell', 2] },
    { name: '开3个活跃宝箱', asks: ['TaskChest', 3], reward: ['wish-shell', 1] },
    { name: '说一句话', asks: ['ChatLine', 1], reward: ['wish-shell', 1] },
  ],
];

/**
 * `collectWordRewardRef`. One monster in twelve drops a word, so a quarter of an hour brings two sets a day; the rarest
 * of the four falls half as often, and friends have it. `set` are whole sets, `same` so many of one word.
 */
export const wordChance = 1 / 12;
export const receiveChipNum = 5;
export const exchanges: readonly { set?: number; same?: number; reward: Gift; count: number }[] = [
  { set: 3, reward: ['keepsake', 1], count: 1 },
  { set: 1, reward: ['recruit-order', 1], count: 3 },
  { set: 1, reward: ['star-stone', 3], count: 10 },
  { same: 3, reward: ['haul', 1], count: 10 },
];

/** What brings one on in the festival's pass. */
export const passPoints = { task: 10, exchange: 5 };

/** The festival's pass. */
export const festivalPass = {
  price: 12,
  levels: [20, 40, 60, 80, 100].map((process, index) => ({
    process,
    reward: times(1 + index / 4, ['haul', 1]),
    superReward: times(1 + index / 2, ['star-stone', 1], ['bound-diamond', 20]),
  })),
};

/** `moduleConsumeRankShopItemRef`: for points of wishes, which are not used up by the rank. */
export const festivalStall: readonly { gift: Gift; popularity: number; price: number; count: number }[] = [
  { gift: ['guest', 1], popularity: 150, price: 150, count: 1 },
  { gift: ['haul', 1], popularity: 0, price: 20, count: 5 },
  { gift: ['star-stone', 2], popularity: 50, price: 25, count: 5 },
  { gift: ['recruit-order', 1], popularity: 150, price: 60, count: 3 },
  { gift: ['hero-choice', 5], popularity: 300, price: 120, count: 2 },
];

/** By wishes. */
export const festivalRanks = rankPrizes(['recruit-order', 1], ['star-stone', 3]);

/** `moduleConsumeRankShopItemRef`, type 1: beside the wishes. */
export const festivalPacks: readonly Pack[] = [
  { name: '路过有份', price: 0, gifts: [['share', 1]], count: 1, isDaily: 1 },
  {
    name: '再许两个愿',
    price: 0,
    cost: 100,
    gifts: [
      ['wish-shell', 2],
      ['star-stone', 1],
    ],
    count: 2,
  },
  {
    name: '许愿小包',
    price: 6,
    gifts: [
      ['wish-shell', 2],
      ['recruit-order', 1],
    ],
    count: 2,
  },
  {
    name: '许愿大包',
    price: 12,
    gifts: [
      ['wish-shell', 4],
      ['hero-choice', 4],
    ],
    count: 1,
  },
];

/** `moduleActivityRewardRef`: whom the window after the login shows. Only on the first day: later ones have their own news. */
export const loginWindow = ({ guest: [item, count, kind] }: Festival) => ({
  startTime: 0,
  endTime: 86_400,
  reward: [item, count] satisfies Gift,
  typeName: kind,
});
