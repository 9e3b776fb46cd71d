import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import { SysLog } from '#frame/log/loggers';
import { Lang } from '#frame/texts/Lang';
import { ArrowList } from './ArrowList';

type MouseFn = (event: PointerEvent, index: number, wasSelected: boolean) => void;

/** Cells that show their choice: by `setSelected`, or else by a part `imgSelect`. */
type Selectable = Node & { setSelected?(selected: boolean): void; imgSelect?: Node };

/** A list of which one item, or several, can be chosen. */
export class SelectList extends ArrowList {
  private single = false;
  private multi = false;
  private chosen = new Set<number>();
  private mouseFn: MouseFn | null = null;
  private clicksOnly = false;
  private needsDoubleClick = false;
  private filter: (index: number) => boolean = () => false;

  // ---- settings

  get singleSelectEnable(): boolean {
    return this.single;
  }

  set singleSelectEnable(value: boolean) {
    if (value && this.multi) SysLog.warn(Lang.p176);
    this.single = value;
  }

  get multiSelectEnable(): boolean {
    return this.multi;
  }

  set multiSelectEnable(value: boolean) {
    if (value && this.single) SysLog.warn(Lang.p176);
    this.multi = value;
    this.chosen.clear();
  }

  /** Double clicks are heard by cells that are made from then on. */
  addMouseFn(mouse: MouseFn, clicksOnly = false, doubleClick = false) {
    this.mouseFn = mouse;
    this.clicksOnly = clicksOnly;
    this.needsDoubleClick = doubleClick;
  }

  /** True for items that cannot be chosen. */
  addSelectFilterFn(filter: (index: number) => boolean) {
    this.filter = filter;
  }

  // ---- choosing

  override get selectedIndex(): number {
    return super.selectedIndex;
  }

  override set selectedIndex(value: number) {
    if (this.multi || !this.single) SysLog.warn(Lang.p175);
    if (value >= 0 && this.filter(value)) return;
    super.selectedIndex = value;
  }

  get multiSelectedIndex(): number[] {
    return [...this.chosen];
  }

  set multiSelectedIndex(value: readonly number[]) {
    this.chosen = new Set(value);
    this.changeSelectStatus();
  }

  hasSelected(index: number): boolean {
    return this.multi ? this.chosen.has(index) : index >= 0 && index === this.selectedIndex;
  }

  /** Chooses an item, or gives it up. */
  setMultiSelect(index: number) {
    if (this.filter(index)) return;
    if (!this.chosen.delete(index)) this.chosen.add(index);
    this.setSelected(index, this.chosen.has(index));
  }

  unSelectAll() {
    if (this.single) this.selectedIndex = -1;
    if (this.multi) this.multiSelectedIndex = [];
  }

  /** A choice that reaches beyond the items is given up as a whole. */
  override get totalPage(): number {
    return super.totalPage;
  }

  override set totalPage(value: number) {
    super.totalPage = value;
    if (this.multi && Math.max(-1, ...this.chosen) >= this.length) this.multiSelectedIndex = [];
  }

  // ---- looks

  setSelected(index: number, selected: boolean) {
    const cell: Selectable | null = this.getCell(index);
    if (cell) show(cell, selected);
  }

  protected override changeSelectStatus() {
    this.cells.forEach((cell, slot) => {
      const index = this.startIndex + slot;
      if (index < this.length) show(cell, this.hasSelected(index) && !this.filter(index));
    });
  }

  protected override renderItem(cell: Node, index: number) {
    super.renderItem(cell, index);
    show(cell, this.hasSelected(index) && !this.filter(index));
  }

  // ---- finger

  protected override addCell(cell: Node) {
    super.addCell(cell);
    if (this.needsDoubleClick) this.listenTo(cell, 'doubleclick');
  }

  protected override onCellMouse(event: PointerEvent, index: number) {
    const isClick = event.type === 'click';
    const wasSelected = this.hasSelected(index);
    super.onCellMouse(event, index);
    if (isClick && this.multi) this.setMultiSelect(index);
    else if (isClick && this.single) this.selectedIndex = index;
    if (isClick || !this.clicksOnly) this.mouseFn?.(event, index, wasSelected);
  }

  protected override onDestroy() {
    this.mouseFn = null;
    this.filter = () => false;
    this.chosen.clear();
    super.onDestroy();
  }
}

function show(cell: Selectable, selected: boolean) {
  if (cell.setSelected) cell.setSelected(selected);
  else {
    const mark = cell.imgSelect ?? cell.getNodeByName('imgSelect');
    if (mark) mark.visible = selected;
  }
}
