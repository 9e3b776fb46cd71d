import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { profile } from '../player/player';
import { offer } from '../shop/pay';
import { priceOf } from '../shop/products';
import { carnivalDays } from './tasks/tasks';

/** The stall of the carnival. Its tasks and chests belong to the other tasks. */
export const carnivalFeature = new Feature('carnival');

/** How often each thing was bought: for goods, and for money. */
const data = carnivalFeature.data({ bought: {} as Record<number, number>, paid: {} as Record<number, number> });

const describe = (counts: Record<number, number>) =>
  Object.entries(counts).map(([refId, payCount]) => ({ refId: Number(refId), payCount }));

carnivalFeature.handle(CmdCode.TaskCarnivalShop, player => ({
  payInfo: describe(data(player).bought),
  rechargeInfo: describe(data(player).paid),
}));

/** What is on sale for the player, and still to be had; refuses all else. */
function offerOf(context: Context, refId: number, isPaid: boolean) {
  const { player, world } = context;
  const row = world.tables.CarnivalShopRef?.find(each => each.refId === refId);
  if (!row || !!row.productId !== isPaid) return context.fail(ErrorCode.NotFound);
  const day = dayOf(context.now()) - dayOf(profile(player).createTime) + 1;
  if (day > carnivalDays) return context.fail(ErrorCode.ActivityOver);
  if (row.days > day || profile(player).vipLevel < row.vipLv) return context.fail(ErrorCode.NotAllowed);
  const counts = isPaid ? data(player).paid : data(player).bought;
  if ((counts[refId] ?? 0) >= row.canPayCount) return context.fail(ErrorCode.SoldOut);
  return { row, counts };
}

carnivalFeature.handle(CmdCode.TaskCarnivalBuy, (_player, { refId }, context) => {
  const { row, counts } = offerOf(context, refId, false);
  context.pay(row.realPrice);
  counts[refId] = (counts[refId] ?? 0) + 1;
  return { reward: context.give(row.reward) };
});

/** What is paid with money, by its product. */
const bundleOf = (context: Context, product: number) =>
  offerOf(context, context.world.tables.CarnivalShopRef?.find(row => row.productId === product)?.refId ?? 0, true);

offer(net.CmdPayType.CarnivalType, {
  products: ({ CarnivalShopRef = [] }) =>
    CarnivalShopRef.filter(({ productId }) => productId > 0).map(({ productId, name }) => ({
      rechargeId: productId,
      name,
      originalDiamond: 2 * priceOf(productId),
    })),
  check: (context, { productId }) => void bundleOf(context, productId),
  grant(context, { productId }) {
    const { row, counts } = bundleOf(context, productId);
    const count = (counts[row.refId] ?? 0) + 1;
    counts[row.refId] = count;
    context.push(CmdCode.TaskCarnivalRechargeBc, { refId: row.refId, count, reward: context.give(row.reward) });
  },
});
