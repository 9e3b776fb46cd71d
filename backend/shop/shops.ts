import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { EAuthority, EBuyType } from '#shop/shop/EShop';
import type { ShopItemRef } from '#shop/shop/ShopRefMgr';
import type { Context } from '../Context';
import { dayOf, monthOf, weekOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { readGoods } from '../items/rewardKey';
import { profile } from '../player/player';
import { progress } from '../progress';
import { type Order, offer } from './pay';

/** Shops: what each player has bought, in the running day, week or month, or ever. */
export const shopsFeature = new Feature('shops');

const data = shopsFeature.data({ bought: {} as Record<number, { count: number; period: number }> });

/** Which day, week or month it is; what is limited for good is always in the same time. */
const periods: Partial<Record<number, (time: number) => number>> = {
  [EBuyType.Day]: dayOf,
  [EBuyType.Week]: weekOf,
  [EBuyType.Month]: monthOf,
};
const periodOf = ({ buyType }: ShopItemRef, context: Context) => periods[buyType]?.(context.now()) ?? 0;

const rowsOf = ({ world }: Context, shopId: number) =>
  world.tables.ShopItemRef?.filter(row => row.shopId === shopId) ?? [];

/** The place in the arena, from whoever keeps it. 0: none. */
export const arenaRank = { of: (_context: Context): number => 0 };

// ---- what one may buy

function stateOf(row: ShopItemRef, context: Context): net.CmdShopItemVO {
  const bought = data(context.player).bought[row.id];
  return { refId: row.id, purchaseTimes: bought?.period === periodOf(row, context) ? bought.count : 0 };
}

function isLocked({ purchaseAuthority, parameter }: ShopItemRef, context: Context): boolean {
  const { level, vipLevel } = profile(context.player);
  const rank = arenaRank.of(context);
  const isMet: Partial<Record<number, boolean>> = {
    [EAuthority.Level]: level >= parameter,
    [EAuthority.VipLevel]: vipLevel >= parameter,
    [EAuthority.ArenaRank]: rank > 0 && rank <= parameter,
  };
  return isMet[purchaseAuthority] === false;
}

function check(row: ShopItemRef, count: number, context: Context) {
  if (isLocked(row, context)) context.fail(ErrorCode.NotAllowed);
  if (row.amount > 0 && stateOf(row, context).purchaseTimes + count > row.amount) context.refuse('这件货已经售罄');
}

/** Hands over what is paid, and counts it. */
function deliver(row: ShopItemRef, count: number, context: Context) {
  const purchaseTimes = stateOf(row, context).purchaseTimes + count;
  data(context.player).bought[row.id] = { count: purchaseTimes, period: periodOf(row, context) };
  const goods = readGoods(row.item).map(each => ({ ...each, count: each.count * count }));
  return { item: { refId: row.id, purchaseTimes }, reward: context.give(goods) };
}

// ---- requests

const shopsOf = (context: Context, ids: readonly number[]) =>
  ids.map(shopId => ({
    shopId,
    item: rowsOf(context, shopId).map(row => stateOf(row, context)),
    refreshInfo: { freeRefreshCount: 0, itemRefreshCount: 0 },
  }));

/** Whoever names no shop wants all of them. */
shopsFeature.handle(CmdCode.ShopInfo, (_, { shopId }, context) => {
  const known = context.world.tables.ShopRef?.map(({ id }) => id as number) ?? [];
  return { shops: shopsOf(context, shopId.length ? known.filter(id => shopId.includes(id)) : known) };
});

const mostAtOnce = 9_999;

shopsFeature.handle(CmdCode.ShopPurchaseItem, (_, { shopId, shopItemRefId, count }, context) => {
  const row = rowsOf(context, shopId).find(({ id }) => id === shopItemRefId) ?? context.fail(ErrorCode.NotFound);
  if (row.productId > 0) return context.fail(ErrorCode.NotAllowed); // for money alone
  if (!(Number.isInteger(count) && count > 0 && count <= mostAtOnce)) return context.fail(ErrorCode.BadRequest);
  check(row, count, context);
  context.pay(readGoods(row.price).map(each => ({ ...each, count: each.count * count })));
  progress(context, ConditionType.Purchase, shopId);
  return deliver(row, count, context);
});

/** No shop changes its goods so far. */
shopsFeature.handle(CmdCode.ShopRefresh, (_player, _request, context) => context.fail(ErrorCode.NotAllowed));

// ---- for money

const paidRow = ({ world, fail }: Context, { productId }: Order): ShopItemRef =>
  world.tables.ShopItemRef?.find(row => row.productId === productId) ?? fail(ErrorCode.NotFound);

offer(net.CmdPayType.ShopItemRecharge, {
  products: ({ ShopItemRef = [] }) =>
    ShopItemRef.filter(({ productId }) => productId > 0).map(({ productId, name }) => ({
      rechargeId: productId,
      name,
    })),
  check: (context, order) => check(paidRow(context, order), 1, context),
  grant(context, order) {
    const row = paidRow(context, order);
    context.push(CmdCode.ShopPurchaseRechargeBc, { shopId: row.shopId, ...deliver(row, 1, context) });
  },
});
