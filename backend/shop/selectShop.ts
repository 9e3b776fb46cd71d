import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { SelectShopRef } from '#shop/selectShop/SelectShopProxy';
import { times } from '../../content/balance/gifts';
import { bundles, choices } from '../../content/balance/offers';
import { planOf } from '../../content/balance/week';
import { product, reward } from '../../content/tables/values';
import { activityOf, planActivity, roundOf, runningOf } from '../activity/activities';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { offer } from './pay';

/** Bundles that their buyers fill. A choice holds until the bundle is bought. */
export const selectShopFeature = new Feature('selectShop');

const { selectShop } = net.CmdEnumActivityType;

type States = Record<number, net.CmdSelectShopInfo>;
const data = selectShopFeature.data({} as Record<string, States>);

function enter(context: Context, activityId: string) {
  const { info, rowsOf } = activityOf(context, activityId, selectShop);
  const states = roundOf(data(context.player), info, (): States => ({}));
  const bundleOf = (refId: number) =>
    rowsOf('selectShopRef').find(row => row.refId === refId && row.open) ?? context.fail(ErrorCode.NotFound);
  return { states, rowsOf, bundleOf, stateOf: (refId: number) => states[refId] ?? { refId, buyCount: 0, items: [] } };
}

const placesOf = (row: SelectShopRef) =>
  [row.selectReward1, row.selectReward2, row.selectReward3].flatMap((count, grade) =>
    Array.from({ length: count }, () => grade + 1),
  );

selectShopFeature.handle(CmdCode.SelectShopInfo, (_, { activityId }, context) => ({
  activityId,
  infos: Object.values(enter(context, activityId).states),
}));

/** Each place is filled, with something of its grade, and nothing is chosen twice. */
selectShopFeature.handle(CmdCode.SelectShopConfirm, (_, { activityId, refId, items }, context) => {
  const { states, rowsOf, bundleOf, stateOf } = enter(context, activityId);
  const bundle = bundleOf(refId);
  const rows = rowsOf('selectShopItemRef').filter(({ shopId }) => shopId === refId);
  const places = placesOf(bundle);
  const isFilled = places.every((grade, place) => {
    const [item, more] = items.filter(({ index }) => index === place);
    return !!item && !more && rows.some(row => row.refId === item.shopItemRefId && row.order === grade);
  });
  const isOnce = new Set(items.map(({ shopItemRefId }) => shopItemRefId)).size === places.length;
  if (!isFilled || !isOnce || items.length !== places.length) return context.fail(ErrorCode.BadRequest);
  const { buyCount } = stateOf(refId);
  if (buyCount >= bundle.count) return context.fail(ErrorCode.SoldOut);
  states[refId] = { refId, buyCount, items };
  return { info: states[refId] };
});

// ---- the bundles

const rows = bundles.map(
  ({ name, price, reward: fixed, slots, count }, index): SelectShopRef => ({
    refId: index + 1,
    name,
    reward: reward(fixed),
    count,
    productId: product('SelectShopType', index + 1, price),
    selectReward1: slots[0],
    selectReward2: slots[1],
    selectReward3: slots[2],
    open: 1,
    sort: index + 1,
  }),
);

/** The large box holds twice as much of each. */
const goods = rows.flatMap(({ refId }, large) =>
  choices.flatMap((gifts, grade) =>
    gifts.map((gift, index) => ({
      refId: refId * 100 + grade * 10 + index + 1,
      shopId: refId,
      order: grade + 1,
      item: reward(...times(1 + large, gift)),
    })),
  ),
);

/** What an order is for, with what is in it. */
function chosen(context: Context, productId: number) {
  const info = runningOf(context, selectShop) ?? context.fail(ErrorCode.ActivityOver);
  const { states, bundleOf, rowsOf, stateOf } = enter(context, info.activityId);
  const bundle = bundleOf(rows.find(row => row.productId === productId)?.refId ?? 0);
  const state = stateOf(bundle.refId);
  if (state.buyCount >= bundle.count) return context.fail(ErrorCode.SoldOut);
  if (state.items.length !== placesOf(bundle).length) return context.refuse('请选择全部奖励');
  const contents = state.items.map(
    ({ shopItemRefId }) => rowsOf('selectShopItemRef').find(row => row.refId === shopItemRefId)!.item,
  );
  return { states, state, contents: [bundle.reward, ...contents].join('#') };
}

offer(net.CmdPayType.SelectShopType, {
  products: () => rows.map(({ productId, name }) => ({ rechargeId: productId, name })),
  check: (context, { productId }) => void chosen(context, productId),
  grant(context, { productId }) {
    const { states, state, contents } = chosen(context, productId);
    const info = { refId: state.refId, buyCount: state.buyCount + 1, items: [] };
    states[state.refId] = info;
    context.push(CmdCode.SelectShopBuyBc, { info, reward: context.give(contents) });
  },
});

planActivity({
  id: 'select-shop',
  type: selectShop,
  ...planOf('SelectShop'),
  tables: { selectShopRef: rows, selectShopItemRef: goods },
});
