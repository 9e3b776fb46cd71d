import type { Node } from '#engine/Node';
import { ExtList } from './ExtList';

// biome-ignore lint/suspicious/noExplicitAny: each list has cells of its own
type RenderFn = (cell: any, index: number) => void;

/** A list with arrows that tell where there is more, and a short row that stands in the middle. */
export class ArrowList extends ExtList {
  /** Runs when scrolling reaches an end: (true, maximum) or (false, minimum). */
  scrollLimitHandler: ((atEnd: boolean, value: number) => void) | null = null;
  private ahead: Node | null = null;
  private behind: Node | null = null;
  private renderFn: RenderFn | null = null;
  private centred = false;
  private atStart = false;
  private atEnd = false;

  /** `render` follows the list's own rendering. With `centred`, fewer items than a row holds get equal gaps. */
  addRenderFn(render: RenderFn, centred = false) {
    this.renderFn = render;
    this.centred = centred;
  }

  setArrowArr(ahead: Node | null = null, behind: Node | null = null) {
    this.ahead = ahead;
    this.behind = behind;
    this.atStart = this.atEnd = false;
    this.showEnds();
  }

  /** Scrolls up and down, without a bar that one sees. */
  enableVScroll(ahead?: Node | null, behind?: Node | null) {
    this.vScrollBarSkin = '';
    this.setArrowArr(ahead, behind);
  }

  enableHScroll(ahead?: Node | null, behind?: Node | null) {
    this.hScrollBarSkin = '';
    this.setArrowArr(ahead, behind);
  }

  protected override onBars() {
    super.onBars();
    for (const bar of [this.across, this.down])
      bar?.off('change', this.onBarChange, this).on('change', this.onBarChange, this);
  }

  private onBarChange() {
    const bar = this.down ?? this.across;
    if (!bar) return;
    const { value, min, max } = bar;
    if (value === max || value === min) {
      bar.stopScroll();
      this.scrollLimitHandler?.(value === max, value);
    }
    this.dealArrow(value === max, value === min);
  }

  override updateArray(value: unknown[] | null | undefined) {
    super.updateArray(value);
    this.showEnds();
    if (this.centred) this.cells.forEach((cell, slot) => void this.centre(cell, this.startIndex + slot));
  }

  /** What fits needs no scrolling that could tell of it. */
  private showEnds() {
    const bar = this.scrollBar;
    if (bar) this.dealArrow(bar.value === bar.max, bar.value === bar.min);
  }

  dealArrow(atEnd: boolean, atStart: boolean) {
    if (atEnd === this.atEnd && atStart === this.atStart) return;
    this.atEnd = atEnd;
    this.atStart = atStart;
    if (this.ahead) this.ahead.visible = !atEnd;
    if (this.behind) this.behind.visible = !atStart;
  }

  protected override renderItem(cell: Node, index: number) {
    super.renderItem(cell, index);
    if (this.centred) this.centre(cell, index);
    this.renderFn?.(cell, index);
  }

  private centre(cell: Node, index: number) {
    const { length, width } = this;
    if (length >= this.repeatX) return;
    const gap = (width - cell.width * length) / (length + 1);
    cell.x = gap * (index + 1) + cell.width * index + cell.pivotX * cell.scaleX;
  }

  protected override onDestroy() {
    this.scrollLimitHandler = this.renderFn = this.ahead = this.behind = null;
    super.onDestroy();
  }
}
