import { List } from '#engine/controls/List';
import type { ItemSize } from '#engine/controls/ListLayout';
import type { Node } from '#engine/Node';
import { throwErr } from '#frame/log/loggers';

/**
 * The game's list. Items may have sizes of their own along the list (per-item mode); cells report taps alone, and show
 * no choice unless a subclass does it.
 */
export class ExtList extends List {
  private filling = false;

  /** Per-item mode, for good. Sizes are above 0. */
  enableAutoCellSize(size: ItemSize) {
    if (!(this.hasOwnWidth && this.hasOwnHeight && this.width > 0 && this.height > 0))
      throwErr('The list width and height is necessary');
    this.itemSize = size;
  }

  // biome-ignore lint/suspicious/noExplicitAny: each list has items of its own
  override get array(): any[] {
    return super.array;
  }

  override set array(value: unknown[] | null | undefined) {
    this.filling = true;
    try {
      super.array = value;
    } finally {
      this.filling = false;
    }
    this.fitStep();
  }

  /** In per-item mode only `array` brings other items. */
  override updateArray(value: unknown[] | null | undefined) {
    if (!this.itemSize || this.filling || value === this.array) super.updateArray(value);
  }

  /** The wheel moves by the smallest item. */
  private fitStep() {
    const { itemSize, scrollBar, array } = this;
    if (!itemSize || !scrollBar || !array.length) return;
    scrollBar.scrollSize = Math.round(Math.min(...array.map(itemSize)) + this.space);
  }

  private get vertical(): boolean {
    return !!this.down || !this.across;
  }

  private get space(): number {
    return this.vertical ? this.spaceY : this.spaceX;
  }

  /** The end of the last item. */
  calcMaxSize(): number {
    const last = this.length - 1;
    if (last < 0) return 0;
    const size = this.itemSize?.(this.getItem(last), last) ?? this.cells[0]?.[this.vertical ? 'height' : 'width'] ?? 0;
    return this.getScrollValAt(last) + size;
  }

  /** The item at a scroll value; the space before an item belongs to it. */
  getStartIndex(value: number): number {
    let low = 0;
    let high = this.length - 1;
    while (low < high) {
      const middle = (low + high + 1) >> 1;
      if (this.getScrollValAt(middle) - this.space <= value) low = middle;
      else high = middle - 1;
    }
    return low;
  }

  protected override addCell(cell: Node) {
    this.listenTo(cell, 'click', 'mousedown', 'mouseup');
  }

  protected override changeCellState(_cell: Node, _selected: boolean, _index: number) {}
  protected override changeSelectStatus() {}

  protected override onDestroy() {
    this.selectHandler = this.renderHandler = this.mouseHandler = null;
    super.onDestroy();
  }
}
