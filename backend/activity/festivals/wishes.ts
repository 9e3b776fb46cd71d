import type { ModuleConsumeRankShopItemRef } from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import { EModuleRefresh, EModuleShopType } from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { festivals, festivalTasks } from '../../../content/balance/festivals';
import { wishScore } from '../../../content/balance/luck';
import { planOf } from '../../../content/balance/week';
import { item } from '../../../content/tables/ids';
import type { Context } from '../../Context';
import { dayOf } from '../../calendar';
import { ErrorCode } from '../../ErrorCode';
import { Feature } from '../../Feature';
import { readGoods } from '../../items/rewardKey';
import { isServerOpen, serverIds } from '../../login/servers';
import type { Player } from '../../Player';
import { profile } from '../../player/player';
import { beginningOf, doneOf } from '../../progress';
import { offer } from '../../shop/pay';
import { isWithin, listRace, pageOf, type Race, sendPrize } from '../../social/rankings';
import {
  activityDay,
  activityOf,
  allRunning,
  followActivity,
  planActivity,
  roundOf,
  sendLeftovers,
  tablesOf,
} from '../activities';
import { drawn } from '../drawn';
import { earnPoints } from '../passes';
import { partOf, shopRows, type WishTask, wishTables } from './festivalTables';

/** The wishes of festivals, with all that belongs to them: gifts for many, a shop, packs, tasks, and a rank by points. */
export const wishesFeature = new Feature('wishes');

const { ModuleConsumeRank } = net.CmdEnumActivityType;
const { UnAccepted, Accepted, Achieved, Finished } = net.TaskState;

for (const festival of festivals)
  planActivity({
    id: partOf(festival, 'Lottery'),
    type: ModuleConsumeRank,
    ...planOf(festival.fn),
    tables: wishTables(festival),
  });

const newRound = () => ({
  /** The last day on which he wished for nothing. */
  freeDay: 0,
  count: 0,
  /** Gifts for many wishes that he has taken. */
  processIds: [] as number[],
  /** What was bought, and on which day: some can be had anew each day. */
  bought: {} as Record<number, { day: number; count: number }>,
  /** What he had done when each task began. */
  beginnings: {} as Record<number, number>,
  takenTasks: [] as number[],
  records: [] as net.CmdConsumeRankGiftVO[],
});
type Round = ReturnType<typeof newRound>;
const data = wishesFeature.data({
  rounds: {} as Record<string, Round>,
  /** By activity. Others are ranked by them when the round itself is long forgotten. */
  scores: {} as Record<string, number>,
});

/** What the client knows of each task, so that it is told of changes alone. */
const told = wishesFeature.memory(() => new Map<string, string>());

const scoreOf = (player: Player, activityId: string): number => data(player).scores[activityId] ?? 0;

/** Behind its name stands the number of the round. */
const festivalOf = (activityId: string) =>
  festivals.find(festival => partOf(festival, 'Lottery') === activityId.split('-')[0]);

function enter(context: Context, activityId: string) {
  const { info, rowsOf } = activityOf(context, activityId, ModuleConsumeRank);
  const round = roundOf(data(context.player).rounds, info, newRound);
  const tasks = rowsOf('moduleConsumeRankTaskRef') as WishTask[];
  beginTasks(context, info, round, tasks);
  return { activityId, info, rowsOf, round, tasks };
}
type Visit = ReturnType<typeof enter>;

// ---- tasks

/** Those of a day begin with it. The day itself has been counted by then. */
function beginTasks(context: Context, info: net.CmdDynamicActivityInfo, { beginnings }: Round, tasks: WishTask[]) {
  const today = activityDay(context, info);
  for (const { refId, days, condition } of tasks) {
    if (days > today || refId in beginnings) continue;
    const isCounted = Number.parseInt(condition, 10) === ConditionType.LoginDay;
    beginnings[refId] = Math.max(0, beginningOf(context.player, condition) - Number(isCounted));
  }
}

function describeTask(context: Context, { round }: Visit, { refId, count, condition }: WishTask) {
  const beginning = round.beginnings[refId];
  const hasBegun = beginning !== undefined;
  const value = hasBegun ? Math.max(0, Math.min(count, doneOf(context.player, condition) - beginning)) : 0;
  const state = round.takenTasks.includes(refId)
    ? Finished
    : !hasBegun
      ? UnAccepted
      : value < count
        ? Accepted
        : Achieved;
  return { taskRefId: refId, value, state };
}

const describeTasks = (context: Context, visit: Visit): net.CmdConsumeRankTaskVO[] =>
  visit.tasks.map(task => describeTask(context, visit, task));

/** Those that are not as the client knows them. */
function changedTasks(context: Context, visit: Visit): net.CmdConsumeRankTaskVO[] {
  const known = told(context.player);
  return describeTasks(context, visit).filter(({ taskRefId, value, state }) => {
    const [key, now] = [`${visit.activityId}_${taskRefId}`, `${value}_${state}`];
    if (known.get(key) === now) return false;
    known.set(key, now);
    return true;
  });
}

const asked = new Set(festivalTasks.flat().map(({ asks: [kind] }): number => ConditionType[kind]));

wishesFeature.on('progressed', (_, context, type) => {
  if (!asked.has(type)) return;
  for (const { activityId } of allRunning(context, ModuleConsumeRank)) {
    const tasks = changedTasks(context, enter(context, activityId));
    if (tasks.length) context.push(CmdCode.ModuleConsumeRankTaskBc, { activityId, tasks });
  }
});

wishesFeature.handle(CmdCode.ModuleConsumeRankTaskReward, (_, { activityId, taskRefId }, context) => {
  const visit = enter(context, activityId);
  const row = visit.tasks.find(({ refId }) => refId === taskRefId) ?? context.fail(ErrorCode.NotFound);
  const { state } = describeTask(context, visit, row);
  if (state === Finished) return context.fail(ErrorCode.AlreadyTaken);
  if (state !== Achieved) return context.fail(ErrorCode.NotAllowed);
  visit.round.takenTasks.push(taskRefId);
  const task = describeTask(context, visit, row);
  told(context.player).set(`${activityId}_${taskRefId}`, `${task.value}_${task.state}`);
  const festival = festivalOf(activityId);
  if (festival) earnPoints(context, festival, 'task');
  return { task, reward: context.give(row.reward) };
});

// ---- wishes

const freeCountOf = (context: Context, { freeDay }: Round) => Number(freeDay === dayOf(context.now()));

wishesFeature.handle(CmdCode.ModuleConsumeRankActivityInfo, (player, { activityId }, context) => {
  const visit = enter(context, activityId);
  const { round } = visit;
  const score = scoreOf(player, activityId);
  changedTasks(context, visit); // all of them are told now
  return {
    activityId,
    shopItems: Object.keys(round.bought).map(id => ({
      refId: Number(id),
      buyCount: boughtOf(context, visit, Number(id)),
    })),
    rankReward: false,
    localReward: false,
    serverReward: false,
    items: [],
    wordRecord: [],
    selfRecord: round.records,
    score,
    myScore: score,
    isSkip: false,
    tasks: describeTasks(context, visit),
    freeCount: freeCountOf(context, round),
    processIds: round.processIds,
    curWishCount: round.count,
    servers: serversOf(context, activityId),
    historyCount: round.count,
  };
});

const mostRecords = 50;

wishesFeature.handle(CmdCode.ModuleConsumeRankWish, (player, { activityId, refId }, context) => {
  const { info, rowsOf, round } = enter(context, activityId);
  if (context.now() >= info.endTime) return context.fail(ErrorCode.ActivityOver);
  const price = rowsOf('moduleWishCostRef').find(each => each.refId === refId);
  if (!price) return context.fail(ErrorCode.NotFound);
  const { times, itemCost, cost } = price;
  const today = dayOf(context.now());
  if (times === 1 && round.freeDay !== today) round.freeDay = today;
  else context.pay(readGoods(itemCost).every(each => context.countOf(each.refId) >= each.count) ? itemCost : cost);
  const prizes = rowsOf('moduleRewardShowRef');
  const hits = Array.from({ length: times }, () => drawn(context, prizes, ({ weight }) => weight));
  const addScore = wishScore * times;
  const { scores } = data(player);
  scores[activityId] = scoreOf(player, activityId) + addScore;
  round.count += times;
  const made = hits.map(({ reward }) => ({
    time: context.now(),
    reward: readGoods(reward).map(each => ({ ...each, attrs: [] })),
  }));
  round.records = [...made.reverse(), ...round.records].slice(0, mostRecords);
  context.give([{ refId: item('festival-point'), count: addScore }]);
  return {
    wordRecord: [],
    selfRecord: round.records,
    curWishCount: round.count,
    freeCount: freeCountOf(context, round),
    addScore,
    historyCount: round.count,
    reward: context.give(hits.map(({ reward }) => reward).join('#')),
  };
});

wishesFeature.handle(CmdCode.ModuleConsumeRankProcessReward, (_, { activityId, processId }, context) => {
  const { rowsOf, round } = enter(context, activityId);
  const row = rowsOf('moduleWishProcessRewardRef').find(({ refId }) => refId === processId);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (round.processIds.includes(processId)) return context.fail(ErrorCode.AlreadyTaken);
  if (round.count < row.needCount) return context.fail(ErrorCode.NotAllowed);
  round.processIds.push(processId);
  return { processIds: round.processIds, reward: context.give(row.reward) };
});

// ---- the shop and the packs

const shopOf = ({ rowsOf }: Visit) => rowsOf('moduleConsumeRankShopItemRef');

function boughtOf(context: Context, visit: Visit, refId: number): number {
  const bought = visit.round.bought[refId];
  const isDaily = shopOf(visit).find(row => row.refId === refId)?.refreshType === EModuleRefresh.Daily;
  return !bought || (isDaily && bought.day !== dayOf(context.now())) ? 0 : bought.count;
}

/** Notes that it was bought; refuses what is sold out or still locked. */
function take(context: Context, visit: Visit, refId: number, count: number): ModuleConsumeRankShopItemRef {
  const row = shopOf(visit).find(each => each.refId === refId) ?? context.fail(ErrorCode.NotFound);
  if (context.now() >= visit.info.endTime) return context.fail(ErrorCode.ActivityOver);
  if (!(Number.isInteger(count) && count > 0)) return context.fail(ErrorCode.BadRequest);
  if (scoreOf(context.player, visit.activityId) < row.popularity) return context.fail(ErrorCode.NotAllowed);
  const now = boughtOf(context, visit, refId) + count;
  if (row.count > 0 && now > row.count) return context.fail(ErrorCode.SoldOut);
  visit.round.bought[refId] = { day: dayOf(context.now()), count: now };
  return row;
}

wishesFeature.handle(CmdCode.ModuleConsumeRankShopBuy, (_, { activityId, refId, buyCount }, context) => {
  const visit = enter(context, activityId);
  const row = take(context, visit, refId, buyCount);
  if (row.productId) return context.fail(ErrorCode.NotAllowed);
  const times = (goods: string) => readGoods(goods).map(each => ({ ...each, count: each.count * buyCount }));
  if (row.cost) context.pay(times(row.cost));
  return {
    shopInfo: { refId, buyCount: boughtOf(context, visit, refId) },
    reward: context.give(times(row.item)),
  };
});

/** Where a product is sold now. */
function packOf(context: Context, productId: number) {
  for (const { activityId } of allRunning(context, ModuleConsumeRank)) {
    const visit = enter(context, activityId);
    const row = shopOf(visit).find(each => each.productId === productId);
    if (row) return { visit, row };
  }
  return context.fail(ErrorCode.ActivityOver);
}

offer(net.CmdPayType.ModuleConsumeRankType, {
  products: () =>
    festivals
      .flatMap(shopRows)
      .filter(({ type, productId }) => type === EModuleShopType.Gift && productId)
      .map(({ productId, name }) => ({ rechargeId: productId, name })),
  check(context, { productId }) {
    const { visit, row } = packOf(context, productId);
    if (row.count > 0 && boughtOf(context, visit, row.refId) >= row.count) context.fail(ErrorCode.SoldOut);
  },
  grant(context, { productId }) {
    const { visit, row } = packOf(context, productId);
    take(context, visit, row.refId, 1);
    context.push(CmdCode.ModuleConsumeRankPurchaseUpdateBc, {
      activityId: visit.activityId,
      id: row.refId,
      count: boughtOf(context, visit, row.refId),
      reward: context.give(row.item),
    });
  },
});

// ---- ranks

/** The surfers of all seas compete; else those of one server. */
function serversOf({ player }: Context, activityId: string): number[] {
  return festivalOf(activityId)?.isRemote ? serverIds.filter(isServerOpen) : [profile(player).serverId];
}

/** Whoever does all tasks makes sixteen wishes in three days, and a few like it so much that they pay. */
const raceOf = (activityId: string): Race => ({
  ofPlayer: player => scoreOf(player, activityId),
  ofCaptain: ({ vipLevel }, { minutes, days }) =>
    wishScore * Math.ceil((1 + 4 * Math.min(1, minutes / 60) + 3 * Math.max(0, vipLevel - 6)) * days),
});

function ranksOf(context: Context, info: net.CmdDynamicActivityInfo, serverIds = serversOf(context, info.activityId)) {
  return listRace(context, info, raceOf(info.activityId), serverIds);
}

wishesFeature.handle(CmdCode.ModuleConsumeRankInfo, (player, { activityId, index }, context) =>
  pageOf(player, ranksOf(context, enter(context, activityId).info), index),
);

wishesFeature.handle(CmdCode.ModuleConsumeRankLocalInfo, (player, { activityId, index }, context) => {
  const { info } = enter(context, activityId);
  const { rankInfos, myRank } = pageOf(player, ranksOf(context, info, [profile(player).serverId]), index);
  return { rankInfos, myRank };
});

wishesFeature.handle(CmdCode.ModuleConsumeRankServerInfo, (_, { activityId }, context) => {
  const { info } = enter(context, activityId);
  const rows = ranksOf(context, info);
  return {
    vos: serversOf(context, activityId).map(serverId => ({
      serverId,
      score: rows.reduce((sum, row) => sum + (row.serverId === serverId ? row.playerScore : 0), 0),
      reportTime: context.now(),
    })),
  };
});

// ---- the end

followActivity(ModuleConsumeRank, {
  ends(context, info) {
    const { player } = context;
    const { activityId, activityName } = info;
    const rowsOf = tablesOf(info);
    const prizes = rowsOf('moduleConsumeRankRewardRef');
    sendPrize(context, info, ranksOf(context, info), place => prizes.find(({ range }) => isWithin(range, place)));
    const { rounds } = data(player);
    const round = rounds[activityId];
    delete rounds[activityId];
    if (!round) return;
    const steps = rowsOf('moduleWishProcessRewardRef').filter(
      ({ refId, needCount }) => round.count >= needCount && !round.processIds.includes(refId),
    );
    const tasks = (rowsOf('moduleConsumeRankTaskRef') as WishTask[]).filter(
      ({ refId, count, condition }) =>
        refId in round.beginnings &&
        !round.takenTasks.includes(refId) &&
        doneOf(player, condition) - round.beginnings[refId] >= count,
    );
    sendLeftovers(
      context,
      activityName,
      [...steps, ...tasks].map(({ reward }) => reward),
    );
  },
});
