import type { MarketRef } from '#activity/market/MarketProxy';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { EMarketType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { market, type Stop } from '../../content/balance/occasions';
import { planOf } from '../../content/balance/week';
import { product, reward } from '../../content/tables/values';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { isMet, progress } from '../progress';
import { offer } from '../shop/pay';
import { activityOf, allRunning, planActivity, roundOf, runningOf } from './activities';

/** Stalls on pages, taken one after the other. Whoever has done already what a stall asks for just walks past it. */
export const marketFeature = new Feature('stalls');

const type = net.CmdEnumActivityType.Market;
const { Achieved, Accepted, Finished } = net.TaskState;

type Row = Required<MarketRef>;

const conditionOf = (stop: Stop) => (stop.type === 'Task' ? `${ConditionType[stop.asks[0]]}_${stop.asks[1]}` : '');

const pictures = ['single/market/day.jpg', 'single/market/evening.jpg'];

const rows: Row[] = market.flatMap((stops, page) =>
  stops.map((stop, place): Row => {
    const refId = 100 * (page + 1) + place + 1;
    return {
      refId,
      page: page + 1,
      nextId: place + 1 < stops.length ? refId + 1 : 0,
      type: EMarketType[stop.type],
      reward: reward(...stop.reward),
      buyCost: stop.type === 'Buy' ? reward(stop.buyCost) : '',
      productId: stop.type === 'Pay' ? product('MarketType', page + 1, stop.price) : 0,
      eventId: stop.type === 'Task' ? EFnId[stop.fn] : 0,
      img: place ? '' : pictures[page % pictures.length],
      condition: conditionOf(stop),
    };
  }),
);

planActivity({ id: 'Market', type, ...planOf('Market'), tables: { marketRef: rows } });

const newRound = () => ({ finished: [] as number[] });
const data = marketFeature.data({ rounds: {} as Record<string, ReturnType<typeof newRound>>, told: '' });

function enter(context: Context, activityId: string) {
  const { info, rowsOf } = activityOf(context, activityId, type);
  return { rows: rowsOf('marketRef') as Row[], round: roundOf(data(context.player).rounds, info, newRound) };
}
type Visit = ReturnType<typeof enter>;

const describe = ({ player }: Context, { rows, round }: Visit): net.CmdMarketInfo => ({
  finishIds: round.finished,
  tasks: rows
    .filter(({ condition }) => condition)
    .map(({ refId, condition }) => ({
      refId,
      state: round.finished.includes(refId) ? Finished : isMet(player, condition) ? Achieved : Accepted,
    })),
});

/** The stall must be the next one of its page. */
function stallOf(context: Context, { rows, round }: Visit, refId: number): Row {
  const row = rows.find(each => each.refId === refId) ?? context.fail(ErrorCode.NotFound);
  const page = rows.filter(each => each.page === row.page);
  if (round.finished.includes(refId)) return context.fail(ErrorCode.AlreadyTaken);
  if (page.find(each => !round.finished.includes(each.refId)) !== row) return context.fail(ErrorCode.NotAllowed);
  return row;
}

marketFeature.handle(CmdCode.MarketInfo, (_, { activityId }, context) => ({
  marketInfo: describe(context, enter(context, activityId)),
}));

marketFeature.handle(CmdCode.MarketGain, (player, { activityId, refId }, context) => {
  const visit = enter(context, activityId);
  const row = stallOf(context, visit, refId);
  if (row.type === EMarketType.Pay || !isMet(player, row.condition)) return context.fail(ErrorCode.NotAllowed);
  if (row.buyCost) context.pay(row.buyCost);
  if (row.type === EMarketType.AD) progress(context, ConditionType.Advert);
  visit.round.finished.push(refId);
  return { reward: context.give(row.reward), marketInfo: describe(context, visit) };
});

/** Whoever has done what the next stall asks for is told at once. */
marketFeature.on('progressed', (player, context) => {
  const info = runningOf(context, type);
  if (!info) return;
  const marketInfo = describe(context, enter(context, info.activityId));
  const now = marketInfo.tasks.map(({ state }) => state).join();
  if (now === data(player).told) return;
  data(player).told = now;
  context.push(CmdCode.MarketTaskUpdateBc, { marketInfo });
});

// ---- the one for money

function paidStall(context: Context, productId: number) {
  for (const { activityId } of allRunning(context, type)) {
    const visit = enter(context, activityId);
    const row = visit.rows.find(each => each.productId === productId);
    if (row) return { visit, row: stallOf(context, visit, row.refId) };
  }
  return context.fail(ErrorCode.ActivityOver);
}

offer(net.CmdPayType.MarketType, {
  products: () =>
    rows.filter(({ productId }) => productId).map(({ productId }) => ({ rechargeId: productId, name: '回程的小摊' })),
  check: (context, { productId }) => void paidStall(context, productId),
  grant(context, { productId }) {
    const { visit, row } = paidStall(context, productId);
    visit.round.finished.push(row.refId);
    const given = context.give(row.reward);
    context.push(CmdCode.MarketPayBc, { marketInfo: describe(context, visit), reward: given });
  },
});
