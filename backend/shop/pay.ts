import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { dayLength } from '../calendar';
import { ErrorCode, Refusal } from '../ErrorCode';
import { Feature } from '../Feature';
import { newKey, payKey } from '../login/secrets';
import type { Player } from '../Player';
import type { Tables, World } from '../World';
import { payTypeOf, priceOf, productId } from './products';

/**
 * Products for money. An order is made in the game and paid with tokens or through the sandbox, which takes the client's
 * word; then the feature that offers the product gives what was bought. An order is paid wholly and once, or not at all.
 */
export const payFeature = new Feature('pay');

export interface Product {
  /** By which features and orders know it: see `productId`, which holds kind and price. */
  rechargeId: number;
  name: string;
  remark?: string;
  originalDiamond?: number;
  firstPayGiftDiamond?: number;
}

export interface Order {
  gameOrderId: string;
  productId: number;
  param: string;
  time: number;
  /** How it was paid. */
  by?: 'tokens' | 'money';
}

export interface Offer {
  products: (tables: Tables) => readonly Product[];
  /** Refuses what the player may not buy (any more). Asked when he orders, and again before he pays. */
  check?: (context: Context, order: Order) => void;
  /** Gives what has been paid for. `times` counts how often the player has bought the product before. */
  grant: (context: Context, order: Order, times: number) => void;
}

const offers = new Map<net.CmdPayType, Offer>();

/** Puts products up for sale: `offer(net.CmdPayType.MonthlyCard, { products, check, grant })`. */
export const offer = (payType: net.CmdPayType, what: Offer) => void offers.set(payType, what);

const data = payFeature.data({
  orders: [] as Order[],
  /** Orders of late that are settled. */
  paid: [] as Order[],
  infos: [] as net.CmdPayChannelInfo[],
  cumulCharge: 0,
  payTimes: 0,
});

const listed = (world: World): Product[] =>
  [...offers.values()].flatMap(({ products }) => products(world.tables)).sort(byNumber);
const byNumber = (one: Product, other: Product) => one.rechargeId - other.rechargeId;

/** VIP experience that a purchase brings. */
const experienceOf = (product: number) => priceOf(product) * 10;

// ---- orders

/** How the first charge stands, which travels with the counts: filled in by whatever sells it. */
export const firstInfos = { of: (_player: Player): net.CmdFirstInfo[] => [] };

payFeature.handle(CmdCode.ProductInfo, player => {
  const { infos, cumulCharge, payTimes } = data(player);
  return { infos, cumulCharge, payTimes, firstInfo: firstInfos.of(player) };
});

payFeature.handle(CmdCode.GetGameOrderId, (player, { payType, productId, payAmount, buyNum, param }, context) => {
  const isListed = listed(context.world).some(({ rechargeId }) => rechargeId === productId);
  if (!isListed || payTypeOf(productId) !== payType) return context.fail(ErrorCode.NotFound);
  // A payment is for one piece, whatever the order says.
  if (Number(payAmount) !== priceOf(productId) || buyNum !== 1) return context.fail(ErrorCode.BadRequest);
  const order = { gameOrderId: newKey(), productId, param: param ?? '', time: context.now() };
  offers.get(payType)!.check?.(context, order);
  const known = data(player);
  const isFresh = ({ time }: Order) => context.now() - time < dayLength;
  known.orders = [...known.orders.filter(isFresh), order];
  known.paid = known.paid.filter(isFresh);
  return { gameOrderId: order.gameOrderId };
});

payFeature.handle(CmdCode.PayToken, (_, { gameOrderId }, context) => {
  const order = openOrder(context, gameOrderId);
  context.pay([{ refId: EItemRefId.Token, count: priceOf(order.productId) }]);
  complete(context, order, 'tokens');
});

const openOrder = ({ player, fail }: Context, gameOrderId: string): Order =>
  data(player).orders.find(each => each.gameOrderId === gameOrderId) ?? fail(ErrorCode.NotFound, '没有这个订单');

/** The order is settled with this, so nobody pays or receives twice. */
function complete(context: Context, order: Order, by: Order['by']) {
  const known = data(context.player);
  const payType = payTypeOf(order.productId);
  const offered = offers.get(payType) ?? context.fail(ErrorCode.NotFound);
  offered.check?.(context, order);
  known.orders = known.orders.filter(each => each !== order);
  known.paid.push({ ...order, by });
  const key = String(order.productId);
  const info = known.infos.find(each => each.key === key) ?? { key, payTimes: 0, payType };
  if (!info.payTimes) known.infos.push(info);
  const times = info.payTimes++;
  known.payTimes++;
  known.cumulCharge += priceOf(order.productId);
  offered.grant(context, order, times);
  context.give([{ refId: EItemRefId.VipExp, count: experienceOf(order.productId) }]);
  context.world.registry.tell('paid', context, experienceOf(order.productId));
  context.push(CmdCode.PaySuccessBc, { payChannelInfo: info, tips: '试玩支付成功，没有扣钱' });
}

// ---- services

payFeature.serve('/pay/products', (_, world) =>
  listed(world).map(({ rechargeId, name, remark = name, ...more }, index) => {
    const price = priceOf(rechargeId);
    const payConfig = {
      rechargeId,
      name,
      price,
      currency: '¥',
      moneyType: 'CNY',
      channelRechargeId: `local.${rechargeId}`,
      vipExp: experienceOf(rechargeId),
      ...more,
    };
    const payType = payTypeOf(rechargeId);
    return {
      payType,
      id: rechargeId,
      name,
      remark,
      unit: 'CNY',
      order: index + 1,
      payConfig: JSON.stringify(payConfig),
    };
  }),
);

payFeature.serve('/pay/check', ({ form }, world) => {
  try {
    payInSandbox(form, world);
    return { code: 1, message: '支付成功' };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { code: 0, message: error.message };
  }
});

/** Whoever did not hear the answer may ask again: he is told the same, and nothing more happens. */
function payInSandbox(form: Record<string, string>, world: World) {
  const { serverId, playerId, orderId, custom, payAmount, serverSign = '' } = form;
  const text = `serverId=${serverId}&playerId=${playerId}&orderId=${orderId}&gameAppKey=${payKey(world)}`;
  if (serverSign.toLowerCase() !== bytesToHex(md5(utf8ToBytes(text)))) throw new Refusal(ErrorCode.NotAllowed);
  const player = world.player(Number(playerId));
  if (!player) throw new Refusal(ErrorCode.NotFound);
  if (data(player).paid.some(({ gameOrderId, by }) => gameOrderId === custom && by === 'money')) return;
  world.act(player, context => {
    const order = openOrder(context, custom);
    if (Number(payAmount) !== priceOf(order.productId)) context.fail(ErrorCode.BadRequest);
    complete(context, order, 'money');
  });
}

// ---- diamonds

const { Diamond } = net.CmdPayType;
const diamonds = [6, 30, 68, 128, 328, 648].map((price, index) => ({
  rechargeId: productId(Diamond, index + 1, price),
  name: `${price * 10}钻石`,
  remark: '一箱闪亮的钻石',
  originalDiamond: price * 10,
  firstPayGiftDiamond: price * 10,
}));

offer(Diamond, {
  products: () => diamonds,
  grant(context, { productId }, times) {
    const { originalDiamond, firstPayGiftDiamond } = diamonds.find(({ rechargeId }) => rechargeId === productId)!;
    const count = originalDiamond + (times ? 0 : firstPayGiftDiamond);
    context.give([{ refId: EItemRefId.Diamond, count }]);
  },
});
