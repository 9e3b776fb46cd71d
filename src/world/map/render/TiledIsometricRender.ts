/*
 * Finds the diamond cells that overlap the padded window and reports them to the map view. Each
 * draw collects them by index into a new map, shows every one again, then hides those only the
 * previous map holds.
 */
import { TiledRender } from './TiledRender';

/** Maps of diamond cells: the window is walked in rows half a tile high. */
export class TiledIsometricRender extends TiledRender {
  /** Column and row of each cell in view, by its index. */
  private shown = new Map<number, [col: number, row: number]>();

  override draw(x: number, y: number, width: number, height: number) {
    const before = this.shown;
    this.shown = new Map();
    this.walk(x, y, width, height, (col, row) => {
      const index = this.view.mapData.getIndex(col, row);
      if (index < 0) return;
      this.shown.set(index, [col, row]);
      this.view.showGrid(col, row);
    });
    for (const [index, cell] of before) if (!this.shown.has(index)) this.view.hideGrid(...cell);
  }

  private walk(x: number, y: number, width: number, height: number, visit: (col: number, row: number) => void) {
    const { paddingRect, mapData } = this.view;
    const { tileWidth, tileHeight } = mapData;
    const right = x + width + paddingRect.right;
    const bottom = y + height + paddingRect.bottom;
    let left = x - paddingRect.left;
    let { x: startCol, y: startRow } = mapData.getTilePositionByMapPos(left, y - paddingRect.top);
    let isShifted = false;
    // A row lower, the next cell is alternately one column or one row on, which shifts the start
    // half a tile right, then back left. From cell (5, 3) rows start at (6, 3), (6, 4), (7, 4).
    for (let line = y - paddingRect.top; line - tileHeight < bottom; line += tileHeight / 2) {
      for (let at = left, step = 0; at < right; at += tileWidth, step++) visit(startCol + step, startRow - step);
      if (isShifted) startRow++;
      else startCol++;
      left += isShifted ? -tileWidth / 2 : tileWidth / 2;
      isShifted = !isShifted;
    }
  }

  override clear() {
    // Hides nothing itself, and the next draw has no old cells to hide.
    this.shown.clear();
  }
}
