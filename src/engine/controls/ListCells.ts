import { clock } from '../clock';
import { reportError } from '../errors';
import type { Node } from '../Node';

/** After so many milliseconds no further cell is begun in a frame. */
const frameShare = 16;
/** The same for cells that are not in view yet: a scrolling list has some frames for them. */
const aheadShare = 3;

/**
 * The cells of a list, in the order of the items that they show. They are drawn in passes: a pass begins in a frame
 * after the one that asked for it, draws at least one cell a frame, and goes on in the next when its time is up.
 */
export class ListCells {
  readonly nodes: Node[] = [];
  /** The item that the first cell stands for, and how many cells are in use. */
  first = 0;
  live = 0;
  /** How many of these may be in view; the others wait behind the edge. */
  near = 0;
  /** The item that each cell shows; -1 when it must be drawn. */
  private shown: number[] = [];

  constructor(
    private readonly make: () => Node,
    private readonly draw: (cell: Node, index: number) => void,
  ) {}

  /** Uses so many cells, and makes what is missing. */
  use(count: number) {
    this.live = count;
    while (this.nodes.length < Math.max(1, count)) {
      this.nodes.push(this.make());
      this.shown.push(-1);
    }
  }

  /** Cells of items that stay in view go along with them, the others move to the end that has come into view. */
  begin(first: number) {
    const by = first - this.first;
    this.first = first;
    if (!by || Math.abs(by) >= this.nodes.length) return;
    for (const list of [this.nodes, this.shown] as unknown[][])
      if (by > 0) list.push(...list.splice(0, by));
      else list.unshift(...list.splice(by));
  }

  /** Whether a cell has yet to draw the item for which it stands. */
  isStale(slot: number): boolean {
    return this.shown[slot] !== this.first + slot;
  }

  spoil(from: number, to: number) {
    this.shown.fill(-1, from, to);
  }

  drawNow(slot: number) {
    const index = this.first + slot;
    this.shown[slot] = index;
    try {
      this.draw(this.nodes[slot], index);
    } catch (error) {
      reportError(error); // the other cells are still drawn
    }
  }

  drawSoon() {
    if (!clock.has(this, this.pass)) clock.frameLoop(1, this, this.pass);
  }

  private pass() {
    const start = clock.stopwatch();
    for (let slot = 0; slot < this.live; slot++) {
      if (!this.isStale(slot)) continue;
      if (clock.stopwatch() - start > (slot < this.near ? frameShare : aheadShare)) return;
      this.drawNow(slot);
    }
    clock.clear(this, this.pass);
  }

  clear(): Node[] {
    clock.clearAll(this);
    this.shown = [];
    this.live = 0;
    return this.nodes.splice(0);
  }
}
