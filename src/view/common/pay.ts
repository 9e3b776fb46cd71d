import { GoodsUtils } from '#items/item/GoodsUtils';
import { spend } from '#net/spend';
import { type Goods, goodsOf } from './goodsOf';

/**
 * What a tap on a button does that costs goods: asks the server when the bag holds them, else tells where to get them.
 * The button takes no second tap until the request has settled, refused ones included.
 */
export function pay<T>(button: unknown, cost: Goods, request: () => Promise<T>): Promise<T | undefined> {
  return spend(button, async () => (goodsOf(cost).every(item => GoodsUtils.goodsCheck(item)) ? request() : undefined));
}
