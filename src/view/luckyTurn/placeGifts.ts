import type { ProgressBar } from '#engine/controls/ProgressBar';
import type { LuckyTurnProgPoint } from './LuckyTurnProgPoint';

/**
 * Gifts for so many draws stand on a bar at their own counts, the last one at its end. Those of an earlier stretch that are
 * too many are hidden. The bar begins at `from`.
 */
export function placeGifts<P extends LuckyTurnProgPoint, R extends { needCount: number }>(
  bar: ProgressBar,
  Gift: new () => P,
  rows: readonly R[],
  { count, from = 0 }: { count: number; from?: number },
  show: (gift: P, row: R) => void,
) {
  const span = (rows.at(-1)?.needCount ?? 0) - from || 1;
  const nameOf = (index: number) => `point${index}`;
  bar.value = (count - from) / span;
  for (const [index, row] of rows.entries()) {
    const name = nameOf(index);
    const gift =
      (bar.getNodeByName(name) as P | null) ?? bar.addChild(Object.assign(new Gift(), { name, anchorX: 0.5, y: -40 }));
    gift.x = (bar.width / span) * (row.needCount - from);
    gift.visible = true;
    show(gift, row);
  }
  for (let index = rows.length; ; index++) {
    const surplus = bar.getNodeByName(nameOf(index));
    if (!surplus) break;
    surplus.visible = false;
  }
}
