import type { LuckyTurnLotteryRef, LuckyTurnProcessRewardRef } from '#activity/luckyTurn/luckyTurnRefs';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { bigRewardCount, drawCost, wheel, wheelRanks, wheelSteps } from '../../content/balance/luck';
import { planOf } from '../../content/balance/week';
import { reward } from '../../content/tables/values';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { readGoods } from '../items/rewardKey';
import { isWithin, listRace, pageOf, type Race, sendPrize } from '../social/rankings';
import { activityOf, followActivity, planActivity, roundOf, sendLeftovers, tablesOf } from './activities';
import { drawn } from './drawn';
import { tellOfLuck } from './greatLuck';
import { ticketsInChests } from './ticketsInChests';

/** The lucky wheel: twelve fields, gifts for many turns, and a rank by turns among those who set sail on the same day. */
export const luckyTurnFeature = new Feature('luckyTurn');

const { LuckyTurn } = net.CmdEnumActivityType;

planActivity({
  id: 'LuckyTurn',
  type: LuckyTurn,
  ...planOf('LuckyTurn'),
  tables: {
    luckyTurnConfigRef: [
      {
        refId: 1,
        oneCost: reward(['diamond', drawCost.one]),
        tenCost: reward(['diamond', drawCost.ten]),
        oneItemCost: reward(['wheel-ticket', 1]),
        tenItemCost: reward(['wheel-ticket', 10]),
        bigRewardCount,
      },
    ],
    luckyTurnLotteryRef: wheel.map(({ gifts, of10000, bigReward = 0 }, index) => ({
      refId: index + 1,
      reward: reward(...gifts),
      bigReward,
      weight: of10000,
    })),
    luckyTurnProcessRewardRef: wheelSteps.map(({ reward: gift, ...step }, index) => ({
      refId: index + 1,
      ...step,
      reward: reward(gift),
    })),
    moduleConsumeRankRewardRef: wheelRanks.map(({ range, reward: gifts }, index) => ({
      refId: index + 1,
      range: range.join('#'),
      reward: reward(...gifts),
    })),
  },
});

ticketsInChests(LuckyTurn, 'wheel-ticket');

const newRound = () => ({
  /** The last day on which he turned for nothing. */
  freeDay: 0,
  processTurn: 1,
  processCount: 0,
  processIds: [] as number[],
  /** Turns since the last great prize. */
  minCount: 0,
});
type Round = ReturnType<typeof newRound>;
const data = luckyTurnFeature.data({
  rounds: {} as Record<string, Round>,
  /** By activity. Others are ranked by them when the round itself is long forgotten. */
  turns: {} as Record<string, number>,
});

function enter(context: Context, activityId: string) {
  const { info, rowsOf } = activityOf(context, activityId, LuckyTurn);
  return { info, rowsOf, round: roundOf(data(context.player).rounds, info, newRound) };
}

const describe = (context: Context, { freeDay, ...round }: Round): net.CmdLuckyTurnInfo => ({
  ...round,
  dailyFreeCount: Number(freeDay === dayOf(context.now())),
});

luckyTurnFeature.handle(CmdCode.LuckyTurnInfo, (_, { activityId }, context) => ({
  info: describe(context, enter(context, activityId).round),
}));

luckyTurnFeature.handle(CmdCode.LuckyTurnDigs, (player, { activityId, buyType }, context) => {
  const { rowsOf, round } = enter(context, activityId);
  const [config = context.fail(ErrorCode.ActivityOver)] = rowsOf('luckyTurnConfigRef');
  const today = dayOf(context.now());
  const isOne = buyType === net.CmdBuyType.One_Times;
  if (!isOne && buyType !== net.CmdBuyType.Ten_Times) return context.fail(ErrorCode.BadRequest);
  if (isOne && round.freeDay !== today) round.freeDay = today;
  else if (isOne) pay(context, config.oneItemCost, config.oneCost);
  else pay(context, config.tenItemCost, config.tenCost);
  const fields = rowsOf('luckyTurnLotteryRef');
  const hits = Array.from({ length: buyType }, () => turn(context, round, fields, config.bigRewardCount));
  for (const { reward: prize, bigReward } of hits) if (bigReward) tellOfLuck(context, readGoods(prize)[0].refId);
  const { turns } = data(player);
  turns[activityId] = (turns[activityId] ?? 0) + buyType;
  return {
    reward: context.give(hits.map(hit => hit.reward).join('#')),
    refs: hits.map(({ refId }) => refId),
    info: describe(context, round),
  };
});

/** Tickets, if there are enough of them. */
function pay(context: Context, tickets: string, otherwise: string) {
  const isEnough = readGoods(tickets).every(({ refId, count }) => context.countOf(refId) >= count);
  context.pay(isEnough ? tickets : otherwise);
}

function turn(context: Context, round: Round, fields: readonly LuckyTurnLotteryRef[], mostWithout: number) {
  const isDue = round.minCount + 1 >= mostWithout;
  const hit = drawn(context, fields, ({ weight, bigReward }) => (isDue && !bigReward ? 0 : weight));
  round.minCount = hit.bigReward ? 0 : round.minCount + 1;
  round.processCount++;
  return hit;
}

/** When all gifts of a stretch are taken, the next begins with the turns that were too many for this one. */
luckyTurnFeature.handle(CmdCode.LuckyTurnProcessReward, (_, { activityId, refId }, context) => {
  const { rowsOf, round } = enter(context, activityId);
  const steps = rowsOf('luckyTurnProcessRewardRef');
  const stretch = steps.filter(({ turn }) => turn === round.processTurn);
  const step = stretch.find(each => each.refId === refId) ?? context.fail(ErrorCode.NotFound);
  if (round.processIds.includes(refId)) return context.fail(ErrorCode.AlreadyTaken);
  if (round.processCount < step.needCount) return context.fail(ErrorCode.NotAllowed);
  round.processIds.push(refId);
  const isDone = stretch.every(each => round.processIds.includes(each.refId));
  if (isDone && steps.some(({ turn }) => turn === round.processTurn + 1)) {
    round.processTurn++;
    round.processCount -= Math.max(...stretch.map(({ needCount }) => needCount));
    round.processIds = [];
  }
  return { reward: context.give(step.reward), info: describe(context, round) };
});

// ---- ranks

/** Whoever plays long has all tickets, and a few like it so much that they pay. */
const raceOf = (activityId: string): Race => ({
  ofPlayer: player => data(player).turns[activityId] ?? 0,
  ofCaptain: ({ vipLevel }, { minutes, days }) =>
    (1 + 2 * Math.min(1, minutes / 120) + 3 * Math.max(0, vipLevel - 6)) * days,
});

luckyTurnFeature.handle(CmdCode.LuckyTurnRankLocalInfo, (player, { activityId, index }, context) => {
  const { info } = enter(context, activityId);
  return pageOf(player, listRace(context, info, raceOf(activityId)), index ?? 1);
});

followActivity(LuckyTurn, {
  ends(context, info) {
    const { activityId, activityName } = info;
    const rowsOf = tablesOf(info);
    const prizes = rowsOf('moduleConsumeRankRewardRef');
    sendPrize(context, info, listRace(context, info, raceOf(activityId)), place =>
      prizes.find(({ range }) => isWithin(range, place)),
    );
    const { rounds } = data(context.player);
    if (rounds[activityId])
      sendLeftovers(context, activityName, leftIn(rounds[activityId], rowsOf('luckyTurnProcessRewardRef')));
    delete rounds[activityId];
  },
});

/** Gifts for turns that nobody took, also those of stretches that would have come next. */
function leftIn({ processTurn, processCount, processIds }: Round, steps: readonly LuckyTurnProcessRewardRef[]) {
  const left: string[] = [];
  let count = processCount;
  for (let now = processTurn; ; now++) {
    const stretch = steps.filter(({ turn }) => turn === now);
    const reached = stretch.filter(({ needCount }) => needCount <= count);
    left.push(...reached.filter(({ refId }) => !processIds.includes(refId)).map(({ reward }) => reward));
    if (!stretch.length || reached.length < stretch.length) return left;
    count -= Math.max(...stretch.map(({ needCount }) => needCount));
  }
}
