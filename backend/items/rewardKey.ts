export interface Item {
  refId: number;
  count: number;
}

/** Items as tables write them ("1_101_20#1_105_50") or as records. */
export type Goods = string | readonly Item[];

/** One record for each kind of item. The same item named twice counts together. */
export function readGoods(goods: Goods): Item[] {
  const items = typeof goods === 'string' ? goods.split('#').filter(Boolean).map(readPiece) : goods;
  const counts = new Map<number, number>();
  for (const { refId, count } of items) {
    // Requests bring counts, and a negative cost would be a gift.
    if (!(Number.isSafeInteger(refId) && refId > 0 && Number.isSafeInteger(count) && count >= 0))
      throw new RangeError(`${count} of item ${refId} is no amount`);
    counts.set(refId, (counts.get(refId) ?? 0) + count);
  }
  return [...counts].map(([refId, count]) => ({ refId, count })).filter(({ count }) => count > 0);
}

/** As tables write them, each kind once. */
export const writeGoods = (goods: Goods): string =>
  readGoods(goods)
    .map(({ refId, count }) => `1_${refId}_${count}`)
    .join('#');

function readPiece(piece: string): Item {
  const [, refId, count] = piece.split('_').map(Number);
  return { refId, count };
}
