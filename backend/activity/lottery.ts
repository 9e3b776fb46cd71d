import type { LotteryGeneralRef } from '#activity/lottery/lotteryRefs';
import { ConditionType } from '#frame/enums/ConditionType';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { crewOf, joinCrew } from '../hero/crew';
import { type Item, readGoods } from '../items/rewardKey';
import { profile } from '../player/player';
import { progress } from '../progress';

/**
 * Recruiting: three heroes on a stage, drawn one by one for their shards. Each stands there by his table's weight; heroes
 * of one quality take turns, so that qualities come as often as their weights say. The lucky meter ends a deal early, and
 * then brings who was promised.
 */
export const lotteryFeature = new Feature('lottery');

const data = lotteryFeature.data({
  generals: [] as net.CmdLotteryGeneral[],
  /** Places that are drawn. */
  index: [] as number[],
  times: 1,
  lastRefreshTime: 0,
  totalCount: 0,
  luckyRound: 1,
  lucky: 0,
  manualRefreshCount: 0,
  deals: 0,
  /** Whom the next draw hits for sure; 0 for nobody. */
  promised: 0,
  config: {
    costCoin: 0,
    multiOrder: [],
    multiTimes: 2,
    useDiamond: false,
    diamondOrder: [],
    useTrueDiamond: false,
  } as net.CmdLotteryAutoConfig,
});

const places = [1, 2, 3];
const mostAtOnce = 300;

const configOf = (context: Context) => context.world.tables.LotteryConfigRef?.[0] ?? context.fail(ErrorCode.NotFound);
const qualityOf = ({ world }: Context, id: number) =>
  world.tables.GeneralRef?.find(row => row.refId === id)?.color ?? 0;

// ---- the stage

/** One of them by weight. */
function pick(context: Context, rows: readonly LotteryGeneralRef[]): LotteryGeneralRef | undefined {
  let left = context.random() * rows.reduce((sum, { weight }) => sum + weight, 0);
  return rows.find(({ weight }) => (left -= weight) < 0) ?? rows.at(-1);
}

function newDeal(context: Context) {
  const kept = data(context.player);
  const captain = profile(context.player).level;
  const rows = (context.world.tables.LotteryGeneralRef ?? []).filter(({ level = 0 }) => level <= captain);
  // Whoever was promised and not drawn yet stays.
  const waiting = context.world.tables.LotteryGeneralRef?.find(({ refId }) => refId === kept.promised);
  const guest = waiting ?? guestOf(context, rows);
  const chosen = guest ? [guest] : [];
  const isNew = ({ refId }: LotteryGeneralRef) => kept.generals.every(({ general }) => general !== refId);
  while (chosen.length < Math.min(places.length, rows.length)) {
    const comer = pick(context, rows)!;
    const others = rows.filter(row => !chosen.includes(row));
    const alike = others.filter(row => qualityOf(context, row.refId) === qualityOf(context, comer.refId));
    const choices = [alike.filter(isNew), alike, others.filter(isNew), others];
    chosen.push(pick(context, choices.find(({ length }) => length)!)!);
  }
  // Who was promised may stand anywhere.
  const turn = Math.floor(context.random() * places.length);
  const order = places.map((_, index) => chosen[(index + turn) % places.length]);
  kept.generals = order.map(({ refId, num }, index) => ({ index: places[index], general: refId, num }));
  kept.index = [];
  kept.promised = guest?.refId ?? 0;
  if (!waiting) kept.deals++;
  kept.lastRefreshTime = context.now();
}

/** Whom luck or a captain's first days bring. */
function guestOf(context: Context, rows: readonly LotteryGeneralRef[]): LotteryGeneralRef | undefined {
  const kept = data(context.player);
  const lucky = luckyOf(context);
  if (!lucky || kept.lucky < lucky.lucky) {
    const { heroes } = crewOf(context);
    return rows.find(({ refId, deal }) => deal > 0 && deal <= kept.deals + 1 && !heroes[refId]);
  }
  kept.lucky = 0;
  kept.luckyRound++;
  // Luck asks nobody for his level.
  const all = context.world.tables.LotteryGeneralRef ?? [];
  return pick(
    context,
    all.filter(({ refId }) => qualityOf(context, refId) === lucky.assignOrder),
  );
}

/** The last stages come again and again. */
function luckyOf({ player, world }: Context) {
  const rows = world.tables.LotteryLuckyRef ?? [];
  const kept = data(player);
  if (kept.luckyRound > rows.length) kept.luckyRound = 2;
  return rows.find(({ refId }) => refId === kept.luckyRound);
}

function describe(context: Context): { info: net.CmdLotteryInfo } {
  const kept = data(context.player);
  if (!kept.generals.length) newDeal(context);
  const { generals, index, times, lastRefreshTime, totalCount, luckyRound, lucky, manualRefreshCount } = kept;
  return { info: { generals, index, times, lastRefreshTime, totalCount, luckyRound, lucky, manualRefreshCount } };
}

lotteryFeature.handle(CmdCode.LotteryInfo, (_player, _, context) => describe(context));

lotteryFeature.handle(CmdCode.LotterySetTimes, (player, { times }, context) => {
  const kept = data(player);
  const isOffered = context.world.tables.LotteryCostRef?.some(row => row.refId === 1 && row.times === times);
  if (!isOffered || kept.index.length || kept.totalCount < configOf(context).extractNumOpen)
    return context.fail(ErrorCode.NotAllowed);
  kept.times = times;
  return describe(context);
});

// ---- drawing

interface Draw {
  lotteryIndex: number;
  isNew: boolean;
  oldNum: number;
  newNum: number;
  shards: Item;
}

/** A draw whose price has been paid. */
function draw(context: Context, times: number): Draw {
  const kept = data(context.player);
  const free = kept.generals.filter(({ index }) => !kept.index.includes(index));
  const hit = free.find(({ general }) => general === kept.promised) ?? free[Math.floor(context.random() * free.length)];
  const oldNum = context.countOf(hit.general);
  const isNew = joinCrew(context, [hit.general], true).length > 0;
  const shards = { refId: hit.general, count: hit.num * times };
  context.give([shards]);
  kept.promised = 0;
  kept.index.push(hit.index);
  kept.totalCount++;
  kept.lucky++;
  if (kept.index.length === places.length || kept.lucky >= (luckyOf(context)?.lucky ?? Number.POSITIVE_INFINITY))
    newDeal(context);
  progress(context, ConditionType.Recruit, 0, times);
  return { lotteryIndex: hit.index, isNew, oldNum, newNum: oldNum + shards.count, shards };
}

function priceOf(context: Context, times: number): string {
  const number = data(context.player).index.length + 1;
  const row = context.world.tables.LotteryCostRef?.find(each => each.refId === number && each.times === times);
  return row?.cost ?? context.fail(ErrorCode.NotFound);
}

lotteryFeature.handle(CmdCode.LotteryStart, (player, _, context) => {
  describe(context);
  const { times } = data(player);
  context.pay(priceOf(context, times));
  const { shards, ...result } = draw(context, times);
  return { ...result, ...describe(context) };
});

// ---- other heroes

lotteryFeature.handle(CmdCode.LotteryRefresh, (player, _, context) => {
  const due = data(player).lastRefreshTime + 1000 * configOf(context).refrestTime;
  if (context.now() < due) return context.fail(ErrorCode.NotAllowed);
  newDeal(context);
  return describe(context);
});

lotteryFeature.handle(CmdCode.LotteryRefreshCost, (player, _, context) => {
  const kept = data(player);
  const rows = context.world.tables.LotteryRefreshCostRef ?? [];
  context.pay((rows.find(({ refId }) => refId === kept.manualRefreshCount) ?? rows.at(-1))?.cost ?? '');
  kept.manualRefreshCount++;
  newDeal(context);
  return describe(context);
});

lotteryFeature.handle(CmdCode.LotteryGiveUp, (player, _, context) => {
  if (!data(player).index.length) return context.fail(ErrorCode.NotAllowed);
  newDeal(context);
  return describe(context);
});

lotteryFeature.on('daily', player => {
  data(player).manualRefreshCount = 0;
});

// ---- by itself

lotteryFeature.handle(CmdCode.LotteryAutoInfo, player => ({ config: data(player).config }));

lotteryFeature.handle(CmdCode.LotteryAutoConfig, (player, { config }, context) => {
  const isBudget = Number.isSafeInteger(config.costCoin) && config.costCoin >= 0;
  if (!isBudget || ![2, 3].includes(config.multiTimes)) return context.fail(ErrorCode.BadRequest);
  data(player).config = config;
  return { config };
});

lotteryFeature.handle(CmdCode.LotteryAutoStart, (player, _, context) => {
  const { autoVipLevel, autoCostCoin } = configOf(context);
  const kept = data(player);
  describe(context);
  if (profile(player).vipLevel < autoVipLevel || kept.index.length) return context.fail(ErrorCode.NotAllowed);
  const { config } = kept;
  if (config.costCoin < autoCostCoin || context.countOf(EItemRefId.E102) < autoCostCoin)
    return context.fail(ErrorCode.NotEnoughItems);

  const gains: Item[] = [];
  let budget = Math.min(config.costCoin, context.countOf(EItemRefId.E102));
  for (let count = 0; count < mostAtOnce; count++) {
    const times = timesOf(context);
    const [price] = readGoods(priceOf(context, times));
    if (budget >= price.count) {
      budget -= price.count;
      context.pay([price]);
    } else if (!payDiamonds(context, price.count, gains)) break;
    gains.push(draw(context, times).shards);
  }
  return { ...describe(context), reward: readGoods(gains).map(item => ({ ...item, attrs: [] })) };
});

/** More for a deal with somebody whom the player has named. */
function timesOf(context: Context): number {
  const { generals, config } = data(context.player);
  const isWished = generals.some(({ general }) => config.multiOrder?.includes(qualityOf(context, general)));
  return isWished ? config.multiTimes : 1;
}

/** A diamond stands for a coin. Bound ones go first, and after one of the wished qualities no more are paid. */
function payDiamonds(context: Context, price: number, gains: readonly Item[]): boolean {
  const { useDiamond, diamondOrder = [], useTrueDiamond } = data(context.player).config;
  const isThere = gains.some(({ refId }) => diamondOrder.includes(qualityOf(context, refId)));
  if (!useDiamond || !diamondOrder.length || isThere) return false;
  const bound = Math.min(price, context.countOf(EItemRefId.bDiamond));
  const rest = price - bound;
  if (rest && (!useTrueDiamond || context.countOf(EItemRefId.Diamond) < rest)) return false;
  context.pay([
    { refId: EItemRefId.bDiamond, count: bound },
    { refId: EItemRefId.Diamond, count: rest },
  ]);
  return true;
}
