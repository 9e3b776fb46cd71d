import type { net } from '#protocol';

/**
 * The number of something that is sold for money. It says what it belongs to and what it costs, so that tables need
 * nothing else: 701030 is the first thing of pay type 7, for 30.
 */
export const productId = (payType: net.CmdPayType, number: number, price: number): number =>
  payType * 100_000 + number * 1000 + price;

export const priceOf = (product: number): number => product % 1000;
export const payTypeOf = (product: number): net.CmdPayType => Math.floor(product / 100_000);
