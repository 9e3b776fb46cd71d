// The small languages that cells are written in.
import { EAttrType } from '#frame/enums/EAttrType';
import { net } from '#protocol';
import { productId } from '../../backend/shop/products';
import { type ItemName, item } from './ids';

export type Piece = readonly [item: ItemName, count: number, random?: 'random'];

/** Goods that are given or paid: `reward(['diamond', 20], ['gold', 500])`. */
export const reward = (...pieces: readonly Piece[]): string =>
  pieces.map(([name, count, random]) => `1_${item(name)}_${Math.round(count)}${random ? '_1' : ''}`).join('#');

/** Attributes: `attrs({ hp: 100 })`. Percentages are written in ten-thousandths. */
export const attrs = (values: { readonly [A in keyof typeof EAttrType]?: number }): string =>
  Object.entries(values)
    .map(([name, value]) => `${EAttrType[name as keyof typeof EAttrType]}_${Math.round(value ?? 0)}`)
    .join('#');

/** A place on a screen: scale, x and y. */
export const place = (scale: number, x: number, y: number): string => `${scale}_${x}_${y}`;

/** One row for each number from the first to the last. */
export const rowsFor = <R>(first: number, last: number, row: (number: number) => R): R[] =>
  Array.from({ length: last - first + 1 }, (_, index) => row(first + index));

/** A number that players read at a glance: two digits and zeros. */
export function round(value: number): number {
  const step = 10 ** Math.max(0, Math.floor(Math.log10(Math.max(1, value))) - 1);
  return Math.round(value / step) * step;
}

/** Something that is sold for money, the so-many-eth of its kind: `product('MonthlyCard', 1, 30)`. */
export const product = (payType: keyof typeof net.CmdPayType, number: number, price: number): number =>
  productId(Number(net.CmdPayType[payType]), number, price);
