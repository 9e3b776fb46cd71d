import type { ActivityTable, ActivityTables } from '#activity/delivery/DActivityRef';
import { EDailyFirstRechargeType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { RechargeTier } from '#shop/recharge/DailyRechargeProxy';
import { worthOf } from '../../content/balance/gifts';
import { purchaseDays, smallPurchase, tiers } from '../../content/balance/offers';
import { planOf } from '../../content/balance/week';
import { reward } from '../../content/tables/values';
import {
  type Activity,
  activityDay,
  activityOf,
  planActivity,
  roundOf,
  roundsOf,
  runningOf,
  sendLeftovers,
} from '../activity/activities';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';

/** Activities that count what is paid, in VIP experience, and give something beside it. */
export const rechargesFeature = new Feature('recharges');

const { DailyRecharge, AccRecharge, SaveMoneyRecharge, SignInRecharge, dailyFirstRecharge } = net.CmdEnumActivityType;

/** How a player stands in one round, whichever of the activities it is. */
const newRound = () => ({
  /** Since the round began, and today. */
  count: 0,
  today: 0,
  /** Which day that is, by the calendar and in the round. */
  day: 0,
  dayOfRound: 0,
  /** Rows that are taken, of all days and of today. */
  taken: [] as number[],
  takenToday: [] as number[],
  /** Days on which enough was paid, and the last of them. */
  fullDays: 0,
  lastFullTime: 0,
  /** In a row, by now and at best: what was reached is not lost. */
  run: 0,
  longestRun: 0,
});
type Round = ReturnType<typeof newRound>;

const data = rechargesFeature.data({} as Record<string, Round>);

function standing(context: Context, info: net.CmdDynamicActivityInfo): Round {
  const round = roundOf(data(context.player), info, newRound);
  const today = dayOf(context.now());
  if (round.day !== today)
    Object.assign(round, { day: today, dayOfRound: activityDay(context, info), today: 0, takenToday: [] });
  return round;
}

/** The activity with that id, its rows, and how the player stands in it. */
function enter(context: Context, activityId: string, type: number) {
  const { info, rowsOf } = activityOf(context, activityId, type);
  return { info, rowsOf, round: standing(context, info) };
}

function check(context: Context, isReached: boolean, isTaken: boolean) {
  if (isTaken) context.fail(ErrorCode.AlreadyTaken);
  if (!isReached) context.fail(ErrorCode.NothingToTake);
}

const find = <R extends { refId: number }>(context: Context, rows: readonly R[], refId: number): R =>
  rows.find(row => row.refId === refId) ?? context.fail(ErrorCode.NotFound);

// ---- steps of a day, and of the whole activity

const isOn = ({ startDay, endDay }: Required<RechargeTier>, day: number) => startDay <= day && day <= endDay;

const daily = ({ today, takenToday }: Round): net.CmdRechargeInfo => ({ count: today, rewardIds: takenToday });
const total = ({ count, taken }: Round): net.CmdRechargeInfo => ({ count, rewardIds: taken });

rechargesFeature.handle(CmdCode.DailyRechargeInfo, (_, { activityId }, context) => ({
  rechargeInfo: daily(enter(context, activityId, DailyRecharge).round),
}));

rechargesFeature.handle(CmdCode.DailyRechargeReward, (_, { activityId, refId }, context) => {
  const { info, rowsOf, round } = enter(context, activityId, DailyRecharge);
  const row = find(context, rowsOf('dailyRechargeRewardRef') as Required<RechargeTier>[], refId);
  const isDue = isOn(row, activityDay(context, info)) && round.today >= row.target;
  check(context, isDue, round.takenToday.includes(refId));
  round.takenToday.push(refId);
  return { refId, reward: context.give(row.reward) };
});

rechargesFeature.handle(CmdCode.AccRechargeInfo, (_, { activityId }, context) => ({
  rechargeInfo: total(enter(context, activityId, AccRecharge).round),
}));

rechargesFeature.handle(CmdCode.AccRechargeReward, (_, { activityId, refId }, context) => {
  const { rowsOf, round } = enter(context, activityId, AccRecharge);
  const row = find(context, rowsOf('dailyRechargeRewardRef'), refId);
  check(context, round.count >= row.target, round.taken.includes(refId));
  round.taken.push(refId);
  return { refId, reward: context.give(row.reward) };
});

// ---- the savings jar

const jar = ({ fullDays, today, lastFullTime, taken }: Round): net.CmdSaveMoneyRechargeInfo => ({
  rechargeDays: fullDays,
  chargeCount: today,
  lastRechargeTime: lastFullTime,
  rewardedIds: taken,
});

rechargesFeature.handle(CmdCode.SaveMoneyRechargeInfo, (_, { activityId }, context) => ({
  info: jar(enter(context, activityId, SaveMoneyRecharge).round),
}));

rechargesFeature.handle(CmdCode.SaveMoneyRechargeReward, (_, { activityId, refId }, context) => {
  const { rowsOf, round } = enter(context, activityId, SaveMoneyRecharge);
  const row = find(context, rowsOf('saveMoneyRechargeRef'), refId);
  check(context, round.fullDays >= row.days, round.taken.includes(refId));
  round.taken.push(refId);
  return { info: jar(round), reward: context.give(row.reward) };
});

// ---- signing in by paying something

const signs = (context: Context, info: net.CmdDynamicActivityInfo, round: Round): net.CmdSignInRechargeInfo => ({
  nowDay: activityDay(context, info),
  dailyRecharge: round.today,
  rewardState: round.takenToday.length ? 1 : 0,
  continuityDays: round.longestRun,
  rewardedCountIds: round.taken,
});

rechargesFeature.handle(CmdCode.SignInRechargeInfo, (_, { activityId }, context) => {
  const { info, round } = enter(context, activityId, SignInRecharge);
  return { info: signs(context, info, round) };
});

rechargesFeature.handle(CmdCode.SignInRechargeReward, (_, { refId, activityId }, context) => {
  const { info, rowsOf, round } = enter(context, activityId, SignInRecharge);
  const row = find(context, rowsOf('signInRechargeRef'), refId);
  const isToday = row.days === activityDay(context, info);
  check(context, isToday && round.today >= row.amount, isToday && !!round.takenToday.length);
  round.takenToday.push(refId);
  const gains = context.give([row.reward, row.reward2].filter(Boolean).join('#'));
  return { info: signs(context, info, round), reward: gains };
});

rechargesFeature.handle(CmdCode.SignInCountReward, (_, { refId, activityId }, context) => {
  const { info, rowsOf, round } = enter(context, activityId, SignInRecharge);
  const row = find(context, rowsOf('signInRechargeCountRef'), refId);
  check(context, round.longestRun >= row.days, round.taken.includes(refId));
  round.taken.push(refId);
  return { info: signs(context, info, round), reward: context.give(row.reward) };
});

// ---- the first purchase of a day

const first = ({ today, takenToday }: Round): net.CmdDailyFirstRechargeActivityVo => ({
  dailyVipExp: today,
  isReward: !!takenToday.length,
});

const idOf = (context: Context, type: number) =>
  runningOf(context, type)?.activityId ?? context.fail(ErrorCode.ActivityOver);

rechargesFeature.handle(CmdCode.DailyFirstRechargeActivityInfo, (_player, _request, context) => ({
  activity: first(enter(context, idOf(context, dailyFirstRecharge), dailyFirstRecharge).round),
}));

rechargesFeature.handle(CmdCode.DailyFirstRechargeActivityReward, (_, { day }, context) => {
  const { info, rowsOf, round } = enter(context, idOf(context, dailyFirstRecharge), dailyFirstRecharge);
  const row =
    rowsOf('dailyFirstRechargeRef').find(each => each.day === activityDay(context, info)) ??
    context.fail(ErrorCode.NotFound);
  check(context, day === row.day && round.today >= row.target, !!round.takenToday.length);
  round.takenToday.push(day);
  return { activity: first(round), reward: context.give([row.reward, row.totalReward].filter(Boolean).join('#')) };
});

// ---- what is paid

const told: [type: number, tell: (context: Context, round: Round, info: net.CmdDynamicActivityInfo) => void][] = [
  [DailyRecharge, (context, round) => context.push(CmdCode.DailyRechargeBc, { rechargeInfos: [daily(round)] })],
  [AccRecharge, (context, round) => context.push(CmdCode.AccRechargeBc, { rechargeInfos: [total(round)] })],
  [SaveMoneyRecharge, (context, round) => context.push(CmdCode.SaveMoneyRechargeBc, { info: jar(round) })],
  [
    SignInRecharge,
    (context, round, info) => context.push(CmdCode.SignInRechargeBc, { info: signs(context, info, round) }),
  ],
  [
    dailyFirstRecharge,
    (context, round) => context.push(CmdCode.DailyFirstRechargeActivityInfoBc, { activity: first(round) }),
  ],
];

rechargesFeature.on('paid', (_, context, experience) => {
  for (const [type, tell] of told) {
    const info = runningOf(context, type);
    if (!info) continue;
    const round = standing(context, info);
    const isFull = round.today >= smallPurchase.target;
    round.count += experience;
    round.today += experience;
    if (!isFull && round.today >= smallPurchase.target) countDay(context, round);
    tell(context, round, info);
  }
});

/** Enough for today. */
function countDay(context: Context, round: Round) {
  const isInRow = dayOf(round.lastFullTime) === dayOf(context.now()) - 1;
  round.fullDays++;
  round.run = isInRow ? round.run + 1 : 1;
  round.longestRun = Math.max(round.longestRun, round.run);
  round.lastFullTime = context.now();
}

// ---- what nobody took

/** What was earned on the last day of which the round knows, and with its end what was earned in all of it. */
function leftIn({ type, tables }: Activity, round: Round, isOver: boolean): string[] {
  const rowsOf = <N extends ActivityTable>(table: N): readonly ActivityTables[N][] => tables[table] ?? [];
  const { today, dayOfRound, takenToday, taken, count, fullDays, longestRun } = round;
  const isLeft = !takenToday.length;
  const ofRound = <R extends { refId: number }>(rows: readonly R[], has: (row: R) => boolean) =>
    isOver ? rows.filter(row => has(row) && !taken.includes(row.refId)) : [];
  const gifts = {
    [DailyRecharge]: () =>
      (rowsOf('dailyRechargeRewardRef') as Required<RechargeTier>[]).filter(
        row => isOn(row, dayOfRound) && today >= row.target && !takenToday.includes(row.refId),
      ),
    [AccRecharge]: () => ofRound(rowsOf('dailyRechargeRewardRef'), ({ target }) => count >= target),
    [SaveMoneyRecharge]: () => ofRound(rowsOf('saveMoneyRechargeRef'), ({ days }) => fullDays >= days),
    [SignInRecharge]: () => [
      ...rowsOf('signInRechargeRef')
        .filter(({ days, amount }) => isLeft && days === dayOfRound && today >= amount)
        .map(row => ({ reward: `${row.reward}#${row.reward2}` })),
      ...ofRound(rowsOf('signInRechargeCountRef'), ({ days }) => longestRun >= days),
    ],
    [dailyFirstRecharge]: () =>
      rowsOf('dailyFirstRechargeRef')
        .filter(({ day, target }) => isLeft && day === dayOfRound && today >= target)
        .map(row => ({ reward: `${row.reward}#${row.totalReward}` })),
  } as Record<number, (() => readonly { reward: string }[]) | undefined>;
  return (gifts[type]?.() ?? []).map(row => row.reward);
}

rechargesFeature.on('daily', (player, context) => {
  for (const { activity, round, isOver } of roundsOf(context, data(player))) {
    sendLeftovers(context, activity.name, leftIn(activity, round, isOver));
    Object.assign(round, { today: 0, takenToday: [] });
  }
});

// ---- the plan

const { target } = smallPurchase;
const smallGift = reward(...smallPurchase.reward);
const daysOf = (fn: Parameters<typeof planOf>[0]) => Array.from({ length: planOf(fn).days }, (_, index) => index + 1);

planActivity({
  id: 'daily-recharge',
  type: DailyRecharge,
  ...planOf('DailyRecharge'),
  tables: {
    dailyRechargeRewardRef: [
      {
        refId: 1,
        startDay: 1,
        endDay: planOf('DailyRecharge').days,
        target,
        reward: smallGift,
        desc: `今日获得${target}点VIP经验`,
      } satisfies RechargeTier,
    ],
  },
});

planActivity({
  id: 'total-recharge',
  type: AccRecharge,
  ...planOf('AccRecharge'),
  tables: {
    dailyRechargeRewardRef: tiers.map(
      (tier, index) =>
        ({
          refId: index + 1,
          target: tier.target,
          reward: reward(...tier.reward),
          desc: `累计获得${tier.target}点VIP经验`,
        }) satisfies RechargeTier,
    ),
  },
});

planActivity({
  id: 'savings-jar',
  type: SaveMoneyRecharge,
  ...planOf('SaveMoneyRecharge'),
  tables: {
    saveMoneyRechargeRef: purchaseDays.map(({ days, reward: gifts }, index) => ({
      refId: index + 1,
      days,
      amount: target,
      reward: reward(...gifts),
    })),
  },
});

planActivity({
  id: 'paid-sign-in',
  type: SignInRecharge,
  ...planOf('SignIn'),
  tables: {
    signInRechargeRef: daysOf('SignIn').map(days => ({
      refId: days,
      days,
      amount: target,
      reward: reward(smallPurchase.reward[1]),
      reward2: reward(smallPurchase.reward[0]),
    })),
    signInRechargeCountRef: purchaseDays.map(({ days, reward: gifts }, index) => ({
      refId: index + 1,
      days,
      reward: reward(...gifts),
    })),
  },
});

planActivity({
  id: 'first-recharge-of-day',
  type: dailyFirstRecharge,
  ...planOf('DailyFirstRecharge'),
  tables: {
    dailyFirstRechargeConfigRef: [{ refId: 1 }],
    dailyFirstRechargeRef: daysOf('DailyFirstRecharge').map(day => ({
      day,
      costNum: Math.round(worthOf(smallPurchase.reward)),
      type: EDailyFirstRechargeType.summation,
      productId: 0,
      target,
      reward: reward(smallPurchase.reward[1]),
      totalReward: reward(smallPurchase.reward[0]),
    })),
  },
});
