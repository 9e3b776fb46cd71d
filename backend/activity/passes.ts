import type { ZhanLingConfigRef, ZhanLingRef } from '#activity/zhanLing/zhanLingRefs';
import { EInsType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { type Festival, festivalPass, festivals, passPoints } from '../../content/balance/festivals';
import type { Gift } from '../../content/balance/gifts';
import { levelsOf, passes } from '../../content/balance/passes';
import { type Fn, planOf } from '../../content/balance/week';
import { product, reward } from '../../content/tables/values';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { beginningOf, doneOf } from '../progress';
import { offer } from '../shop/pay';
import { activitiesOf, activityOf, followActivity, planActivity, roundOf, sendLeftovers, tablesOf } from './activities';
import { partOf } from './festivals/festivalTables';

/** Battle passes: what one does anyway brings one on. The second line can be bought at any time, for all levels. */
export const passesFeature = new Feature('passes');

const { ZhanLingActivity } = net.CmdEnumActivityType;

/** What brings one on, by the pass's function. In a festival it is points: see `earnPoints`. */
const counted: Readonly<Record<number, string>> = {
  [EFnId.ZhanLingLevel]: `${ConditionType.Level}_1`,
  [EFnId.ZhanLingTower]: `${ConditionType.Floor}_1_${EInsType.Tower}`,
  [EFnId.ZhanLingArena]: `${ConditionType.ArenaFight}_1`,
  [EFnId.ZhanLingStage]: `${ConditionType.TaskChest}_1`,
  [EFnId.ZhanLingTiLi]: `${ConditionType.Recruit}_1`,
};
const counts = new Set(Object.values(counted).map(condition => Number.parseInt(condition, 10)));

// ---- what there is

interface Pass {
  fn: Fn;
  name: string;
  price: number;
  /** What leads to its last step. */
  goal: string;
  levels: readonly { process: number; reward: readonly Gift[]; superReward: readonly Gift[] }[];
  plan: Pick<ReturnType<typeof planOf>, 'firstDay' | 'days' | 'every'>;
  picture?: string;
}

const all: readonly Pass[] = [
  ...passes.map(pass => ({
    ...pass,
    goal: pass.goal(pass.process.at(-1)!),
    levels: levelsOf(pass),
    plan: planOf(pass.fn),
  })),
  ...festivals.map(festival => ({
    ...festivalPass,
    fn: partOf(festival, 'ZhanLing'),
    name: `${festival.name}通行证`,
    goal: '做任务、集字',
    plan: planOf(festival.fn),
    picture: `single/moduleActivity/${festival.look}-pass.jpg`,
  })),
];

/** Goods of a kind together. */
function sum(gifts: readonly Gift[]): Gift[] {
  const counts = new Map<Gift[0], number>();
  for (const [thing, count] of gifts) counts.set(thing, (counts.get(thing) ?? 0) + count);
  return [...counts];
}

const products = all.map(({ name, price }, index) => ({ rechargeId: product('ZhanLing', index + 1, price), name }));

all.forEach(({ fn, name, goal, levels, plan, picture }, index) => {
  const config: ZhanLingConfigRef = {
    fnId: EFnId[fn],
    order: 1,
    refId: index + 1,
    productId: products[index].rechargeId,
    showReward: reward(...sum(levels.flatMap(({ superReward }) => superReward))),
    desc: `${goal}，解锁后全有`,
    ...(picture && { iconName: picture }),
  };
  const rows = levels.map(level => ({
    process: level.process,
    reward: reward(...level.reward),
    superReward: reward(...level.superReward),
  }));
  const { firstDay, days, every } = plan;
  planActivity({
    id: fn,
    type: ZhanLingActivity,
    name,
    firstDay,
    days,
    ...(every && { every }),
    order: index + 1,
    tables: { zhanLingConfigRef: [config], zhanLingRef: rows },
  });
});

// ---- how far one is

const newRound = () => ({
  /** What he had done when it began. */
  from: 0,
  /** Earned in a festival. */
  points: 0,
  rewarded: [] as number[],
  superRewarded: [] as number[],
  superActive: false,
});
type Round = ReturnType<typeof newRound>;
const data = passesFeature.data({ rounds: {} as Record<string, Round> });

function enter({ player }: Context, info: net.CmdDynamicActivityInfo) {
  const rowsOf = tablesOf(info);
  const config = rowsOf('zhanLingConfigRef').at(0);
  const levels = rowsOf('zhanLingRef');
  const condition = counted[config?.fnId ?? 0];
  const fresh = () => ({ ...newRound(), from: condition ? beginningOf(player, condition) : 0 });
  const round = roundOf(data(player).rounds, info, fresh);
  return { info, config, levels, round, value: condition ? doneOf(player, condition) - round.from : round.points };
}
type Course = ReturnType<typeof enter>;

const coursesOf = (context: Context): Course[] =>
  activitiesOf(context)
    .filter(({ activityType, isOpen }) => activityType === ZhanLingActivity && isOpen)
    .map(info => enter(context, info));

const isOn = (context: Context, { info }: Course) => context.now() < info.endTime;

/** A festival's pass goes on by what one does there, so many times. */
export function earnPoints(context: Context, festival: Festival, deed: keyof typeof passPoints, times = 1) {
  const points = passPoints[deed] * times;
  for (const course of coursesOf(context)) {
    if (course.config?.fnId !== EFnId[partOf(festival, 'ZhanLing')] || !isOn(context, course)) continue;
    course.round.points += points;
    tellValue(context, course.info, course.round.points);
  }
}

const tellValue = (context: Context, { activityId }: net.CmdDynamicActivityInfo, curValue: number) =>
  context.push(CmdCode.ZhanLingProcessBc, { activityRefId: activityId, curValue });

passesFeature.on('progressed', (_, context, type) => {
  if (!counts.has(type)) return;
  for (const { info, config, value } of coursesOf(context))
    if (Number.parseInt(counted[config?.fnId ?? 0] ?? '', 10) === type) tellValue(context, info, value);
});

passesFeature.handle(CmdCode.ZhanLingInfo, (_player, _request, context) => {
  const infos = coursesOf(context).map(({ info, value, round }): net.CmdZhanLingVO => {
    const { rewarded, superRewarded, superActive } = round;
    return { activityRefId: info.activityId, rewarded, superRewarded, superActive, curValue: value };
  });
  return { infos, actActivityId: infos.map(({ activityRefId }) => activityRefId) };
});

// ---- taking

/** What is due on a level, and is marked as taken. */
function take({ round, value }: Pick<Course, 'round' | 'value'>, { process, reward, superReward }: ZhanLingRef) {
  const due: string[] = [];
  if (value < process) return due;
  if (!round.rewarded.includes(process)) {
    round.rewarded.push(process);
    due.push(reward);
  }
  if (round.superActive && !round.superRewarded.includes(process)) {
    round.superRewarded.push(process);
    due.push(superReward);
  }
  return due;
}

function hand(context: Context, { info, round }: Course, due: readonly string[]) {
  const { rewarded, superRewarded } = round;
  const rewardItems = context.give(due.filter(Boolean).join('#'));
  return { activityRefId: info.activityId, rewarded, superRewarded, rewardItems };
}

const courseOf = (context: Context, activityId: string) =>
  enter(context, activityOf(context, activityId, ZhanLingActivity).info);

passesFeature.handle(CmdCode.ZhanLingGetReward, (_, { activityRefId, process }, context) => {
  const course = courseOf(context, activityRefId);
  const level = course.levels.find(each => each.process === process) ?? context.fail(ErrorCode.NotFound);
  if (course.value < process) return context.fail(ErrorCode.NotAllowed);
  const due = take(course, level);
  return due.length ? hand(context, course, due) : context.fail(ErrorCode.AlreadyTaken);
});

passesFeature.handle(CmdCode.ZhanLingGetAllReward, (_, { activityRefId }, context) => {
  const course = courseOf(context, activityRefId);
  const due = course.levels.flatMap(level => take(course, level));
  return due.length ? hand(context, course, due) : context.fail(ErrorCode.NothingToTake);
});

/** What has been reached and never taken comes by mail. */
followActivity(ZhanLingActivity, {
  begins: enter,
  ends(context, info) {
    const course = enter(context, info);
    sendLeftovers(
      context,
      info.activityName,
      course.levels.flatMap(level => take(course, level)),
    );
    delete data(context.player).rounds[info.activityId];
  },
});

// ---- the second line

/** The pass that a payment is for, as long as it runs. */
const boughtBy = (context: Context, productId: number, param: string): Course =>
  coursesOf(context).find(
    course =>
      isOn(context, course) &&
      course.config?.productId === productId &&
      (!param || param === String(course.config.refId)),
  ) ?? context.fail(ErrorCode.ActivityOver);

offer(net.CmdPayType.ZhanLing, {
  products: () => products,
  check(context, { productId, param }) {
    if (boughtBy(context, productId, param).round.superActive) context.fail(ErrorCode.SoldOut);
  },
  grant(context, { productId, param }) {
    const { info, round } = boughtBy(context, productId, param);
    round.superActive = true;
    context.push(CmdCode.ZhanLingActiveSuperBc, { activityRefId: info.activityId, superActive: true });
  },
});

/** For testers: so many tasks' points in the festivals that are on. */
passesFeature.command('passPoints', (_, argument, context) => {
  for (const festival of festivals) earnPoints(context, festival, 'task', Number(argument) || 5);
});
