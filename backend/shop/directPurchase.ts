import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { DirectPurchaseRef } from '#shop/directPurchase/DirectPurchaseProxy';
import { weeklyPacks } from '../../content/balance/offers';
import { product, reward } from '../../content/tables/values';
import { activityOf, allRunning, planActivity, roundOf } from '../activity/activities';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { readGoods } from '../items/rewardKey';
import { progress } from '../progress';
import { offer } from './pay';

/** Packs that are there anew each week, some each day. */
export const directPurchaseFeature = new Feature('directPurchase');

const { DirectPurchase } = net.CmdEnumActivityType;
const perDay = 1;

const newRound = () => ({ day: 0, counts: {} as Record<number, number> });
const data = directPurchaseFeature.data({} as Record<string, ReturnType<typeof newRound>>);

/** An activity with its packs, and how many the player has had. */
function enter(context: Context, activityId: string) {
  const { info, rowsOf } = activityOf(context, activityId, DirectPurchase);
  const rows = rowsOf('directPurchaseRef');
  const round = roundOf(data(context.player), info, newRound);
  const today = dayOf(context.now());
  if (round.day !== today) for (const row of rows) if (row.refreshType === perDay) delete round.counts[row.refId];
  round.day = today;
  return { activityId, rows, counts: round.counts };
}
type Stall = ReturnType<typeof enter>;

const describe = ({ counts }: Stall): net.CmdDirectPurchaseInfo[] =>
  Object.entries(counts).map(([id, count]) => ({ id: Number(id), count }));

function take(context: Context, { rows, counts }: Stall, id: number, count = 1): DirectPurchaseRef {
  const row = rows.find(({ refId }) => refId === id) ?? context.fail(ErrorCode.NotFound);
  if (!(Number.isInteger(count) && count > 0)) return context.fail(ErrorCode.BadRequest);
  if ((counts[id] ?? 0) + count > row.maxCount) return context.fail(ErrorCode.SoldOut);
  counts[id] = (counts[id] ?? 0) + count;
  return row;
}

directPurchaseFeature.handle(CmdCode.DirectPurchaseInfo, (_, { activityId }, context) => ({
  activityId,
  info: describe(enter(context, activityId)),
}));

/** For nothing, for a film, or for goods; what costs money is paid for first. */
directPurchaseFeature.handle(CmdCode.DirectPurchaseFree, (_, { activityId, id, count }, context) => {
  const stall = enter(context, activityId);
  const row = take(context, stall, id, count);
  if (row.productIds) return context.fail(ErrorCode.NotAllowed);
  const times = (goods: string) => readGoods(goods).map(item => ({ ...item, count: item.count * count }));
  if (row.cost) context.pay(times(row.cost));
  if (row.isAd) progress(context, ConditionType.Advert);
  context.give(times(row.reward));
  return { info: { id, count: stall.counts[id] } };
});

/** Where a product is sold now. */
function sellerOf(context: Context, productId: number) {
  for (const { activityId } of allRunning(context, DirectPurchase)) {
    const stall = enter(context, activityId);
    const row = stall.rows.find(({ productIds }) => productIds === productId);
    if (row) return { stall, row };
  }
  return context.fail(ErrorCode.ActivityOver);
}

const packs = weeklyPacks.map(
  ({ name, price, cost, isAd = 0, gifts, count, isDaily = 0 }, index): DirectPurchaseRef => ({
    refId: index + 1,
    name,
    reward: reward(...gifts),
    maxCount: count,
    refreshType: isDaily,
    serverdays: 1,
    productIds: price ? product('DIRECT_PURCHASE', index + 1, price) : 0,
    cost: cost ? reward(['bound-diamond', cost]) : '',
    isAd,
  }),
);

offer(net.CmdPayType.DIRECT_PURCHASE, {
  products: () =>
    packs.filter(({ productIds }) => productIds).map(({ productIds, name }) => ({ rechargeId: productIds, name })),
  check(context, { productId }) {
    const { stall, row } = sellerOf(context, productId);
    if ((stall.counts[row.refId] ?? 0) >= row.maxCount) context.fail(ErrorCode.SoldOut);
  },
  grant(context, { productId }) {
    const { stall, row } = sellerOf(context, productId);
    take(context, stall, row.refId);
    context.give(row.reward);
    context.push(CmdCode.DirectPurchaseUpdate, { activityId: stall.activityId, info: describe(stall) });
  },
});

planActivity({
  id: 'weekly-packs',
  type: DirectPurchase,
  name: '特惠礼包',
  firstDay: 1,
  days: 7,
  every: 7,
  tables: {
    directPurchaseActivityDisRef: [{ fnId: EFnId.DirectPurchase, banner: 'single/offers/stall.jpg' }],
    directPurchaseRef: packs,
  },
});
