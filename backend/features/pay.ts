import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { dayLength } from '../calendar';
import { ErrorCode, Refusal } from '../ErrorCode';
import { Feature } from '../Feature';
import type { World } from '../World';
import { newKey, payKey } from './secrets';

/**
 * Products for money. An order is made in the game and paid with tokens or through the sandbox, which takes the client's
 * word; then the feature that offers the product gives what was bought.
 */
export const payFeature = new Feature('pay');

export interface Product {
  /** By which features and orders know it. */
  rechargeId: number;
  name: string;
  remark: string;
  price: number;
  originalDiamond?: number;
  firstPayGiftDiamond?: number;
  vipExp?: number;
}

export interface Order {
  gameOrderId: string;
  payType: number;
  productId: number;
  param: string;
  buyNum: number;
  time: number;
}

/** `times` counts how often the player has bought the product before. */
type Grant = (context: Context, product: Product, order: Order, times: number) => void;

const offers: { payType: number; product: Product; grant: Grant }[] = [];

/** Puts products up for sale. `grant` gives what has been paid for. */
export function offer(payType: number, products: readonly Product[], grant: Grant) {
  offers.push(...products.map(product => ({ payType, product, grant })));
}

const data = payFeature.data({
  orders: [] as Order[],
  infos: [] as net.CmdPayChannelInfo[],
  cumulCharge: 0,
  payTimes: 0,
});

const offerOf = (productId: number) => offers.find(({ product }) => product.rechargeId === productId);

// ---- orders

payFeature.handle(CmdCode.ProductInfo, player => {
  const { infos, cumulCharge, payTimes } = data(player);
  return { infos, cumulCharge, payTimes, firstInfo: [] };
});

payFeature.handle(CmdCode.GetGameOrderId, (player, { payType, productId, payAmount, buyNum, param }, context) => {
  const found = offerOf(productId);
  if (!found || found.payType !== payType) return context.fail(ErrorCode.NotFound);
  if (Number(payAmount) !== found.product.price || !(buyNum > 0)) return context.fail(ErrorCode.BadRequest);
  const order = { gameOrderId: newKey(), payType, productId, param: param ?? '', buyNum, time: context.now() };
  const known = data(player);
  known.orders = [...known.orders.filter(({ time }) => context.now() - time < dayLength), order];
  return { gameOrderId: order.gameOrderId };
});

payFeature.handle(CmdCode.PayToken, (_, { gameOrderId }, context) => {
  const { product, order } = complete(context, gameOrderId);
  context.pay([{ refId: EItemRefId.Token, count: Math.ceil(product.price) * order.buyNum }]);
});

/** An order is gone once it is paid, so nobody pays or receives twice. */
function complete(context: Context, gameOrderId: string) {
  const known = data(context.player);
  const order = known.orders.find(each => each.gameOrderId === gameOrderId);
  const found = order && offerOf(order.productId);
  if (!found) return context.fail(ErrorCode.NotFound, '没有这个订单');
  const { payType, product, grant } = found;
  known.orders = known.orders.filter(each => each !== order);
  const key = String(product.rechargeId);
  const info = known.infos.find(each => each.key === key) ?? { key, payTimes: 0, payType };
  if (!info.payTimes) known.infos.push(info);
  grant(context, product, order, info.payTimes);
  info.payTimes += order.buyNum;
  known.payTimes++;
  known.cumulCharge += product.price * order.buyNum;
  context.push(CmdCode.PaySuccessBc, { payChannelInfo: info, tips: `购买成功：${product.name}` });
  return { product, order };
}

// ---- services

payFeature.serve('/pay/products', () =>
  offers.map(({ payType, product }, index) => {
    const { name, remark, rechargeId } = product;
    const payConfig = { ...product, currency: '¥', moneyType: 'CNY', channelRechargeId: `local.${rechargeId}` };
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

function payInSandbox(form: Record<string, string>, world: World) {
  const { serverId, playerId, orderId, custom, payAmount, serverSign = '' } = form;
  const text = `serverId=${serverId}&playerId=${playerId}&orderId=${orderId}&gameAppKey=${payKey(world)}`;
  if (serverSign.toLowerCase() !== bytesToHex(md5(utf8ToBytes(text)))) throw new Refusal(ErrorCode.NotAllowed);
  const player = world.player(Number(playerId));
  if (!player) throw new Refusal(ErrorCode.NotFound);
  world.act(player, context => {
    const { product } = complete(context, custom);
    if (Number(payAmount) !== product.price) context.fail(ErrorCode.BadRequest);
  });
}

// ---- diamonds

const diamonds = [6, 30, 68, 128, 328, 648].map((price, index) => ({
  rechargeId: 101 + index,
  name: `${price * 10}钻石`,
  remark: '一箱闪亮的钻石',
  price,
  originalDiamond: price * 10,
  firstPayGiftDiamond: price * 10,
  vipExp: price * 10,
}));

offer(
  net.CmdPayType.Diamond,
  diamonds,
  (context, { originalDiamond, firstPayGiftDiamond, vipExp }, { buyNum }, times) => {
    context.give([
      { refId: EItemRefId.Diamond, count: originalDiamond! * buyNum + (times ? 0 : firstPayGiftDiamond!) },
      { refId: EItemRefId.VipExp, count: vipExp! * buyNum },
    ]);
  },
);
