// The calendar of a captain's first days: what runs when, and how loud it is. Whoever plans an event (`planActivity`) takes its
// days from here.

import type { EFnId } from '#frame/enums/EFnId';

export type Fn = keyof typeof EFnId;

/**
 * How an event makes itself heard. Of the loud ones one begins a day at most. What is quiet counts what one does anyway.
 * An offer never opens by itself.
 */
export type Voice = 'loud' | 'quiet' | 'offer';

export interface PlannedEvent<F extends Fn = Fn> {
  /** The function that shows it (`EFnId`). */
  fn: F;
  name: string;
  /** Counted from the captain's first day, which is 1. */
  firstDay: number;
  days: number;
  voice: Voice;
  /** Comes again after so many days. */
  every?: number;
}

const event = <F extends Fn>(
  fn: F,
  name: string,
  firstDay: number,
  days: number,
  voice: Voice,
  every?: number,
): PlannedEvent<F> => ({
  fn,
  name,
  firstDay,
  days,
  voice,
  ...(every ? { every } : {}),
});

export const events = [
  event('Carnival', '嘉年华', 1, 7, 'quiet'),
  event('SevenLogin', '七日登录', 1, 7, 'quiet'),
  event('LevelReward', '等级豪礼', 1, 14, 'quiet'),
  event('ZhanLingLevel', '等级战令', 1, 2000, 'quiet'),
  event('BusterRankPower', '战力榜', 1, 7, 'quiet'),

  event('ModuleActivity', '夏日海滩', 2, 3, 'loud', 21),
  event('Market', '奇货可居', 2, 7, 'quiet', 28),
  event('LuckyTurn', '幸运大转盘', 3, 2, 'loud', 14),
  event('BusterRankLottery', '招募榜', 3, 3, 'quiet'),
  event('ZhanLingTower', '高塔战令', 3, 28, 'quiet', 28),
  event('Fireworks', '烟花庆典', 4, 1, 'loud', 7),
  event('BusterRankTower', '高塔榜', 4, 3, 'quiet'),
  event('XCQD', '花岛庆典', 5, 3, 'loud', 21),
  event('ZhanLingArena', '竞技战令', 5, 28, 'quiet', 28),
  event('Auction', '拍卖行', 6, 1, 'loud', 7),
  event('EggMachine', '幸运扭蛋机', 7, 2, 'loud', 14),
  event('NewQuestionnaire', '有奖问卷', 8, 3, 'quiet'),
  event('CollectWord', '集字兑换', 8, 7, 'quiet', 28),
  event('ZhanLingStage', '任务战令', 8, 28, 'quiet', 28),
  event('HSHD', '冲浪大赛', 9, 3, 'loud', 21),
  event('ZhanLingTiLi', '招募战令', 15, 28, 'quiet', 28),

  // Two at a time at most, beside the cards, which are always there.
  event('DailySupply', '每日补给', 3, 7, 'offer', 28),
  event('SelectShop', '自选宝箱', 5, 2, 'offer', 14),
  event('DailyFirstRecharge', '任意充值', 7, 3, 'offer', 28),
  event('AccRecharge', '累计充值', 10, 7, 'offer', 28),
  event('SaveMoneyRecharge', '每日存钱罐', 12, 7, 'offer', 28),
  event('DailyRecharge', '每日充值', 20, 2, 'offer', 28),
  event('SignIn', '连续签到', 22, 5, 'offer', 28),
];

export type PlannedFn = (typeof events)[number]['fn'];

/** Its name and its days, for `planActivity`. */
export function planOf(fn: PlannedFn): { name: string; firstDay: number; days: number; every?: number } {
  const { voice: _voice, fn: _fn, ...plan } = events.find(event => event.fn === fn)!;
  return plan;
}

/** Which day of its round an event has on a day, from 1; 0 when it is off. */
export function dayOf({ firstDay, days, every = 0 }: PlannedEvent, day: number): number {
  const since = day - firstDay;
  const inRound = every && since >= 0 ? since % every : since;
  return inRound >= 0 && inRound < days ? inRound + 1 : 0;
}

export const eventsOn = (day: number): PlannedEvent[] => events.filter(event => dayOf(event, day));

/** What begins on a day and wants to be seen. */
export const loudOn = (day: number): PlannedEvent[] =>
  events.filter(event => event.voice === 'loud' && dayOf(event, day) === 1);

/**
 * Evenings by the servers' weekday, Monday 1: minutes after midnight. One enters from `from` on, where there is a door only
 * until `fights`, when the first fight begins (`ActivityQuickOpen`). Both camp battles are tabs of one window. On Thursdays
 * their last one is matched at 20:43, so that nobody misses the door of the team's.
 */
export const evenings: readonly {
  fn: Fn;
  name: string;
  weekdays: readonly number[];
  from: number;
  fights?: number;
  to: number;
}[] = [
  { fn: 'Varazizazu', name: '群岛争霸', weekdays: [1, 2, 3, 4, 5], from: 20 * 60 + 30, to: 21 * 60 },
  { fn: 'VuzOzozuz', name: '火山争夺', weekdays: [2, 4], from: 20 * 60 + 30, to: 21 * 60 },
  { fn: 'TeamArena', name: '战队竞技', weekdays: [4], from: 20 * 60 + 50, fights: 21 * 60, to: 21 * 60 + 34 },
  { fn: 'Arena2', name: '竞技场决赛', weekdays: [6], from: 20 * 60, fights: 20 * 60 + 30, to: 20 * 60 + 40 },
  { fn: 'GuildChallenge', name: '船团试炼', weekdays: [1, 2, 3, 4, 5, 6, 7], from: 12 * 60, to: 22 * 60 },
];
