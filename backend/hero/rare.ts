import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { readGoods } from '../items/rewardKey';
import type { Player } from '../Player';
import { progress } from '../progress';

/** The draws of pets and mounts: prizes by weight, one free draw a day, and rewards for many of them. */
export const rareFeature = new Feature('rare');

interface Draws {
  free: number;
  count: number;
  claimed: number[];
}

const data = rareFeature.data({ kinds: {} as Record<number, Draws> });

const drawsOf = (player: Player, kind: net.CmdRareType): Draws =>
  (data(player).kinds[kind] ??= { free: 0, count: 0, claimed: [] });

function describe(player: Player, type: net.CmdRareType): net.CmdRareInfo {
  const { free, count, claimed } = drawsOf(player, type);
  return { type, dailyFreeCount: free, continueCount: count, countRewardIds: claimed };
}

rareFeature.on('daily', player => {
  for (const draws of Object.values(data(player).kinds)) draws.free = 0;
});

rareFeature.handle(CmdCode.RareInfo, (player, _, { world }) => ({
  rareInfos: (world.tables.RareConfigRef ?? []).map(({ refId }) => describe(player, refId)),
}));

const isHeld = (context: Context, price: string) =>
  readGoods(price).every(({ refId, count }) => context.countOf(refId) >= count);

/** One prize by weight, as a reward key. */
function drawPrize(context: Context, kind: net.CmdRareType): string {
  const prizes = (context.world.tables.RareItemGroupRef ?? []).filter(({ group }) => group === kind);
  let left = context.random() * prizes.reduce((sum, { weight }) => sum + weight, 0);
  return (prizes.find(({ weight }) => (left -= weight) < 0) ?? prizes.at(-1)!).reward;
}

/** Tickets pay before money, and only for the whole price. */
rareFeature.handle(CmdCode.RareDigs, (player, { buyType, rareType }, context) => {
  if (!(buyType in net.CmdBuyType)) return context.fail(ErrorCode.BadRequest);
  const { cost, tenCost, itemCost, itemTenCost } = context.row('RareConfigRef', rareType);
  const draws = drawsOf(player, rareType);
  const isOne = buyType === net.CmdBuyType.One_Times;
  if (isOne && draws.free <= 0) draws.free++;
  else {
    const tickets = isOne ? itemCost : itemTenCost;
    context.pay(isHeld(context, tickets) ? tickets : isOne ? cost : tenCost);
  }
  draws.count += buyType;
  if (rareType === net.CmdRareType.Rare_Type_Pet) progress(context, ConditionType.Hatch, 0, buyType);
  const prizes = Array.from({ length: buyType }, () => readGoods(drawPrize(context, rareType))[0]);
  context.give(prizes);
  return { rareInfo: describe(player, rareType), reward: prizes.map(prize => ({ ...prize, attrs: [] })) };
});

rareFeature.handle(CmdCode.RareCountReward, (player, { rareType, refId }, context) => {
  const step = context.row('RareCountRewardRef', refId);
  const { count, claimed } = drawsOf(player, rareType);
  if (step.configId !== rareType || count < step.count) return context.fail(ErrorCode.NotAllowed);
  if (claimed.includes(refId)) return context.fail(ErrorCode.AlreadyTaken);
  claimed.push(refId);
  return { reward: context.give(step.reward), rareInfo: describe(player, rareType) };
});
