// What else the first days have in store: the path of the market, the auction, races, and gifts for levels.
import type { EFnId } from '#frame/enums/EFnId';
import { type Asks, type Gift, times, worthOf } from './gifts';

// ---- the market: a path that leads past everything there is to do in the week

export type Stop = { reward: readonly Gift[]; says: string } & (
  | { type: 'Free' | 'AD' }
  | { type: 'Task'; asks: Asks; fn: keyof typeof EFnId }
  | { type: 'Buy'; buyCost: Gift }
  | { type: 'Pay'; price: number }
);

/** Two pages; each begins by itself. The only stop for money is the very last: nobody has to pass it. */
export const market: readonly (readonly Stop[])[] = [
  [
    { type: 'Free', says: '路口有人发传单', reward: [['haul', 1]] },
    { type: 'Task', asks: ['GuildBuild', 1], fn: 'Guild', says: '船团缺一把手', reward: [['recruit-order', 1]] },
    { type: 'AD', says: '看一段皮影戏', reward: [['star-stone', 2]] },
    { type: 'Task', asks: ['Recruit', 20], fn: 'Recruit', says: '酒馆老板数着人头', reward: [['logbook', 1]] },
    { type: 'Buy', buyCost: ['bound-diamond', 30], says: '旧货摊，不还价', reward: [['star-stone', 4]] },
    { type: 'Task', asks: ['Floor', 10], fn: 'Tower', says: '塔上有人喊你', reward: [['talent-leaf', 20]] },
    { type: 'Free', says: '歇脚，喝口椰汁', reward: [['haul', 2]] },
    { type: 'Task', asks: ['Level', 30], fn: 'Daily', says: '铁匠生火了', reward: [['recruit-order', 3]] },
  ],
  [
    { type: 'Task', asks: ['WorldBoss', 1], fn: 'WorldBossMain', says: '瞭望台吹号了', reward: [['boss-token', 1]] },
    { type: 'Free', says: '捡到一顶帽子，没人认领', reward: [['logbook', 1]] },
    { type: 'Task', asks: ['ArenaFight', 5], fn: 'Arena', says: '擂台边卖票', reward: [['arena-token', 2]] },
    { type: 'Buy', buyCost: ['bound-diamond', 60], says: '老板娘的私藏', reward: [['hero-choice', 3]] },
    { type: 'AD', says: '又一段皮影戏，这回有龟', reward: [['star-stone', 3]] },
    { type: 'Task', asks: ['Level', 45], fn: 'TeamMain', says: '四个人，一张桌', reward: [['recruit-order', 3]] },
    { type: 'Free', says: '路的尽头有只箱子', reward: [['hero-choice', 8]] },
    { type: 'Pay', price: 6, says: '回程的小摊，看看就好', reward: [['recruit-order', 2]] },
  ],
];

// ---- the auction

export interface Lot {
  name: string;
  reward: Gift;
  upsetPrice: number;
  markUp: number;
  /** Minutes after midnight: two lots take half a day each, so that one visit is enough for a bid. */
  startTime: number;
  endTime: number;
}

const lot = (name: string, reward: Gift, startTime: number, endTime: number): Lot => {
  const worth = worthOf([reward]);
  return {
    name,
    reward,
    upsetPrice: Math.round(worth / 40) * 10,
    markUp: Math.round(worth / 400) * 10,
    startTime,
    endTime,
  };
};

/** Bids are diamonds, bound ones too; whoever is outbid has them back at once. */
export const auction: readonly Lot[] = [
  lot('一箱星辰石', ['star-stone', 30], 8 * 60, 14 * 60),
  lot('一叠招募令', ['recruit-order', 12], 14 * 60, 20 * 60),
  lot('船员的旧相册', ['hero-choice', 40], 20 * 60, 21 * 60),
];
/** Where the other captains stop, as a part of what it is worth: each bidder has his own limit in between. */
export const bidders = { count: 6, least: 0.45, most: 0.75 };

// ---- races, among the fifty captains who set sail on the same day

export const racers = 50;
const raceRanks = [
  { minRank: 1, maxRank: 1, size: 5 },
  { minRank: 2, maxRank: 2, size: 4 },
  { minRank: 3, maxRank: 3, size: 3.5 },
  { minRank: 4, maxRank: 10, size: 2.5 },
  { minRank: 11, maxRank: 20, size: 1.5 },
  { minRank: 21, maxRank: 50, size: 1 },
];
const race = (...prize: readonly Gift[]) =>
  raceRanks.map(({ size, ...rank }) => ({ ...rank, reward: times(size, ...prize) }));

export const races = {
  BusterRankPower: race(['star-stone', 5], ['haul', 1]),
  BusterRankLottery: race(['recruit-order', 1]),
  BusterRankTower: race(['talent-leaf', 10], ['star-stone', 2]),
};

// ---- levels, and a question

/** `levelRewardRef`: what the next stretch of the way asks for. */
export const levelRewards: readonly { level: number; reward: readonly Gift[] }[] = [
  { level: 10, reward: [['recruit-order', 1]] },
  { level: 15, reward: [['haul', 1]] },
  { level: 20, reward: [['star-stone', 5]] },
  { level: 25, reward: [['recruit-order', 2]] },
  { level: 28, reward: [['haul', 2]] },
  { level: 30, reward: [['hero-choice', 5]] },
  { level: 33, reward: [['recruit-order', 2]] },
  { level: 36, reward: [['hero-choice', 8]] },
  { level: 39, reward: [['haul', 4]] },
  { level: 42, reward: [['hero-choice', 10]] },
  { level: 45, reward: [['recruit-order', 5]] },
  { level: 50, reward: [['hero-choice', 15]] },
];

export const questionnaire: readonly Gift[] = [
  ['bound-diamond', 100],
  ['recruit-order', 1],
];
