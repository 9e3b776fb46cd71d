import { clock } from '#engine/clock';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { single } from '#mvc/instances';
import type { FnVO } from '#player/fn/FnVO';
import type { FnCell } from '../fn/FnCell';

/** The star of a new level goes first; then one comes so long after the other; ms. */
const [star, apart] = [2000, 170];
/** How long one falls into its place, and from how high. */
const fall = { time: 320, height: 44 };

/** Signs that join others come one after the other: many at once would only confuse. */
export class NewSigns {
  /** When each of them comes. */
  private readonly times = new Map<number, number>();
  private last = 0;

  static get it(): NewSigns {
    return single(NewSigns);
  }

  expect(before: readonly FnVO[], now: readonly FnVO[]) {
    for (const fn of now)
      if (!before.includes(fn) && !this.times.has(fn.fnId)) this.times.set(fn.fnId, Number.POSITIVE_INFINITY);
  }

  /** For each sign that has its place. Some are built anew before their turn has come. */
  welcome(cell: FnCell) {
    const fnId = cell.dataSource?.fnId ?? 0;
    const planned = this.times.get(fnId);
    if (planned === undefined) return;
    if (planned === Number.POSITIVE_INFINITY) {
      this.last = Math.max(clock.now + star, this.last + apart);
      this.times.set(fnId, this.last);
    }
    const wait = this.times.get(fnId)! - clock.now;
    if (wait <= 0) return void this.times.delete(fnId);
    cell.visible = false;
    clock.once(wait, cell, fallIn, cell);
  }
}

function fallIn(cell: FnCell) {
  if (cell.visible) return; // all have been shown together since
  const { y } = cell;
  Object.assign(cell, { visible: true, alpha: 0, y: y - fall.height });
  tween(cell, { alpha: 1, y }, fall.time, { ease: backOut, replace: true });
}
