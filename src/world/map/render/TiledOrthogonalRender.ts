import { type Padding, TiledRender } from './TiledRender';

/** Bounds in cells, all inside. */
type Cells = Padding;

const nothing = (): Cells => ({ left: -1, top: -1, right: -1, bottom: -1 });

/** Maps seen from above: the cells in view are a rectangle, of which only the changed edges are touched. */
export class TiledOrthogonalRender extends TiledRender {
  private present = nothing();
  private isClear = true;

  override draw(x: number, y: number, width: number, height: number) {
    const { paddingRect, mapData } = this.view;
    const { tileWidth, tileHeight } = mapData;
    const next = {
      left: Math.floor((x - paddingRect.left) / tileWidth),
      top: Math.floor((y - paddingRect.top) / tileHeight),
      right: Math.floor((x + width + paddingRect.right) / tileWidth),
      bottom: Math.floor((y + height + paddingRect.bottom) / tileHeight),
    };
    const old = this.present;
    if (!this.isClear && isSame(next, old)) return;
    this.present = next;
    if (this.isClear) this.each(next, (col, row) => this.view.showGrid(col, row));
    else {
      this.eachOnlyIn(old, next, (col, row) => this.view.hideGrid(col, row));
      this.eachOnlyIn(next, old, (col, row) => this.view.showGrid(col, row));
    }
    this.isClear = false;
  }

  /** The cells of one rectangle that are not in the other: whole rows above and below it, and the ends of the rest. */
  private eachOnlyIn(one: Cells, other: Cells, visit: (col: number, row: number) => void) {
    const { left, top, right, bottom } = one;
    this.each({ left, right, top, bottom: Math.min(bottom, other.top - 1) }, visit);
    this.each({ left, right, top: Math.max(top, other.bottom + 1), bottom }, visit);
    const middle = { top: Math.max(top, other.top), bottom: Math.min(bottom, other.bottom) };
    this.each({ ...middle, left, right: Math.min(right, other.left - 1) }, visit);
    this.each({ ...middle, left: Math.max(left, other.right + 1), right }, visit);
  }

  private each({ left, top, right, bottom }: Cells, visit: (col: number, row: number) => void) {
    const { numColumnsTile, numRowsTile } = this.view.mapData;
    for (let row = Math.max(0, top); row <= Math.min(bottom, numRowsTile - 1); row++)
      for (let col = Math.max(0, left); col <= Math.min(right, numColumnsTile - 1); col++) visit(col, row);
  }

  override clear() {
    this.present = nothing();
    this.isClear = true;
  }
}

const isSame = (one: Cells, other: Cells) =>
  one.left === other.left && one.top === other.top && one.right === other.right && one.bottom === other.bottom;
