import { clock } from '../clock';
import type { NodeDescription } from '../load/formats';
import type { Node } from '../Node';
import type { PartlyDeaf, PointerEvent, PointerKind } from '../Pointer';
import { registerClass } from '../scene/registry';
import { tween } from '../tween/Tween';
import { cellOf, type ItemRender } from './cellOf';
import { ListCells } from './ListCells';
import { type ItemSize, ListLayout } from './ListLayout';
import type { ScrollBar } from './ScrollBar';
import { Scroller } from './Scroller';
import { Selection } from './Selection';

// biome-ignore lint/suspicious/noExplicitAny: each list has items and cells of its own
type Any = any;

/** So far dots reach beyond their cell. */
const corner = 14;

/**
 * Shows an array in cells, and makes only as many cells as one sees, and one line more. Cells exist as soon as the
 * array is set; their content follows from the next frame on. It scrolls in the direction that has a scroll bar;
 * without one it shows what fits from `startIndex` on. Each new array is told by an event of that name.
 */
export class List extends Scroller implements PartlyDeaf {
  renderHandler: ((cell: Any, index: number) => void) | null = null;
  selectHandler: ((index: number) => void) | null = null;
  /** Hears what the pointer does on a cell. A drag that moves the list ends in no click. */
  mouseHandler: ((event: PointerEvent, index: number) => void) | null = null;
  /** A click chooses the item. */
  selectEnable = false;

  private items: Any[] = [];
  private render: ItemRender | null = null;
  private scene = 'a list';
  private start = 0;
  private pages = 0;
  private stale = false;
  private settling = false;
  private readonly selection = new Selection();
  private readonly layout = new ListLayout();
  private readonly row = new ListCells(
    () => this.makeCell(),
    (cell, index) => this.renderItem(cell, index),
  );

  // ---- items

  get array(): Any[] {
    return this.items;
  }

  /** The list stays where it is, as far as there are still items. */
  set array(value: Any[] | null | undefined) {
    this.scrollBar?.stopScroll();
    this.updateArray(value);
  }

  /** The same, but a rolling list rolls on. */
  updateArray(value: Any[] | null | undefined) {
    this.items = value ?? [];
    this.stale = true;
    this.settle();
    this.renderItems();
    this.totalPage = Math.ceil(this.items.length / (this.layout.perLine * this.layout.fitting));
    if (this.selectedIndex >= this.items.length) this.selectedIndex = this.items.length - 1;
    this.emit('array');
  }

  /** Shows what has changed inside the array. */
  refresh() {
    this.array = this.items;
  }

  get length(): number {
    return this.items.length;
  }

  getItem(index: number): Any {
    return this.items[index] ?? null;
  }

  changeItem(index: number, item: Any) {
    if (!(index in this.items)) return;
    this.items[index] = item;
    if (this.itemSize) this.updateArray(this.items);
    else this.renderItems(index - this.startIndex, index - this.startIndex + 1);
  }

  addItem(item: Any) {
    this.items.push(item);
    this.updateArray(this.items);
  }

  get totalPage(): number {
    return this.pages;
  }

  /** Set with every array; subclasses listen here. */
  set totalPage(value: number) {
    this.pages = value;
  }

  // ---- how they stand

  get itemRender(): ItemRender | null {
    return this.render;
  }

  set itemRender(value: ItemRender | null) {
    if (value === this.render) return;
    this.render = value;
    this.dropCells();
    this.layOutSoon();
  }

  /** In a scene the first child is the cell, unless `itemRender` is set. */
  override childrenToBuild(children: readonly NodeDescription[], where: string): readonly NodeDescription[] {
    this.scene = where;
    if (this.render || !children.length) return children;
    this.itemRender = children[0];
    return children.slice(1);
  }

  /** Cells side by side; 0 for as many as fit. */
  get repeatX(): number {
    this.settle();
    return this.layout.repeatX || (this.layout.vertical ? this.layout.perLine : this.layout.fitting);
  }

  set repeatX(value: number) {
    this.change('repeatX', value);
  }

  get repeatY(): number {
    this.settle();
    return this.layout.repeatY || (this.layout.vertical ? this.layout.fitting : this.layout.perLine);
  }

  set repeatY(value: number) {
    this.change('repeatY', value);
  }

  get spaceX(): number {
    return this.layout.spaceX;
  }

  set spaceX(value: number) {
    this.change('spaceX', value);
  }

  get spaceY(): number {
    return this.layout.spaceY;
  }

  set spaceY(value: number) {
    this.change('spaceY', value);
  }

  /** Gives every item a size of its own along the list. There is one item a line then. */
  get itemSize(): ItemSize | null {
    return this.layout.itemSize;
  }

  set itemSize(value: ItemSize | null) {
    this.change('itemSize', value);
  }

  private change<K extends keyof ListLayout>(name: K, value: ListLayout[K]) {
    if (Object.is(this.layout[name], value)) return;
    this.layout[name] = value;
    this.layOutSoon();
  }

  private layOutSoon() {
    if (this.stale) return;
    this.stale = true;
    clock.callLater(this, this.settle);
  }

  protected override onBars() {
    this.change('vertical', !!this.down || !this.across);
    this.layOutSoon();
  }

  protected override onResize() {
    super.onResize();
    if (!this.settling) this.layOutSoon();
  }

  /** Lays out what has changed; called before anybody asks for cells or places. */
  private settle() {
    if (!this.stale || this.settling || !this.render || this.destroyed) return;
    this.stale = false;
    this.settling = true;
    clock.clear(this, this.settle);
    try {
      this.layOut();
    } finally {
      this.settling = false;
      if (this.stale) clock.callLater(this, this.settle); // a handler has changed something meanwhile
    }
  }

  private layOut() {
    this.row.use(this.row.live); // the first cell tells the size of all
    const { layout } = this;
    const { breadth, view } = layout;
    layout.update(this.items, this.hasOwnWidth ? this.width : 0, this.hasOwnHeight ? this.height : 0);
    const isFree = !this.hasOwnWidth || !this.hasOwnHeight;
    if (isFree && (breadth !== layout.breadth || view !== layout.view)) this.resized();
    this.fitBar();
    this.arrange(true);
  }

  private fitBar() {
    const { layout, bar } = this;
    if (bar) {
      bar.scrollSize = layout.lines.step;
      bar.thumbPercent = layout.view / Math.max(1, layout.lines.length);
      bar.setScroll(0, layout.lines.length - layout.view, bar.value);
    }
    this.cut();
  }

  /** Only what scrolls is cut off at the edges, since dots may lie on the corners of cells, */
  private cut() {
    const isLong = !!this.bar?.canScroll;
    this.clipRoom = isLong ? 0 : corner;
    this.clipsContent = isLong || clock.has(this, this.cut);
  }

  /** and for a while what comes in from beside the list. */
  cutFor(ms: number) {
    clock.once(ms, this, this.cut);
    this.cut();
  }

  protected override naturalWidth(): number {
    this.settle();
    return this.layout.vertical ? this.layout.breadth : this.layout.view;
  }

  protected override naturalHeight(): number {
    this.settle();
    return this.layout.vertical ? this.layout.view : this.layout.breadth;
  }

  // ---- cells

  /** The cells in use, in the order of their items. */
  get cells(): readonly Node[] {
    this.settle();
    return this.row.nodes;
  }

  /** The cell that shows an item, if it is in view. */
  getCell(index: number): Any {
    this.settle();
    const slot = index - this.row.first;
    return slot >= 0 && slot < this.row.live ? this.row.nodes[slot] : null;
  }

  /** How far from the left the cell in use at this place belongs, whatever moves it now. */
  restOf(slot: number): number {
    this.settle();
    return this.layout.xOf(this.row.first + slot);
  }

  private makeCell(): Node {
    const cell = cellOf(this.render!, this.scene);
    const { layout, row } = this;
    if (!row.nodes.length) {
      layout.cellWidth = cell.width || this.width; // a cell without a size fills the line
      layout.cellHeight = cell.height || this.height;
    }
    cell.name = `item${row.nodes.length}`;
    cell.visible = false;
    this.content.addChild(cell);
    this.addCell(cell);
    return cell;
  }

  /** Lets a new cell report to the list. */
  protected addCell(cell: Node) {
    this.listenTo(cell, 'mousedown', 'mouseup', 'click', 'doubleclick', 'rightclick', 'mouseover', 'mouseout');
  }

  protected listenTo(cell: Node, ...kinds: PointerKind[]) {
    for (const kind of kinds) cell.on(kind, this.hearCell, this);
  }

  private hearCell(event: PointerEvent) {
    const slot = this.row.nodes.indexOf(event.currentTarget);
    if (slot >= 0) this.onCellMouse(event, this.row.first + slot);
  }

  /** A tap on a cell means something. */
  get hearsTaps(): boolean {
    return this.selectEnable || !!this.mouseHandler;
  }

  protected onCellMouse(event: PointerEvent, index: number) {
    if (event.type === 'click' && this.selectEnable) this.selectedIndex = index;
    this.mouseHandler?.(event, index);
  }

  private dropCells() {
    for (const cell of this.row.clear()) {
      // Pooled cells live on without us.
      for (const kind of cell.eventNames()) cell.off(kind, this.hearCell, this);
      cell.destroy();
    }
  }

  /** Brings the cells to the items that are in view now. */
  private arrange(all = false) {
    const { row, layout, items } = this;
    const { lines, perLine } = layout;
    const bar = this.bar;
    const firstLine = bar ? lines.lineAt(bar.value) : Math.floor(this.start / perLine);
    const lastLine = bar ? lines.lineAt(bar.value + layout.view - 1) + 1 : firstLine + layout.fitting - 1;
    const from = firstLine * perLine;
    const to = Math.max(from, Math.min((lastLine + 1) * perLine, items.length));
    const [oldFrom, oldTo] = [row.first, row.first + row.live];
    if (!all && from === oldFrom && to === oldTo) return;
    if (!bar) this.showFrom(lines.startOf(firstLine));

    row.begin(from);
    row.use(to - from);
    row.near = bar && !all ? Math.min(to, lastLine * perLine) - from : row.live;
    const byOneLine = Math.abs(from - oldFrom) === perLine;
    for (let slot = 0; slot < row.nodes.length; slot++) {
      const index = from + slot;
      if (index >= to) this.hide(slot);
      else if (all || index < oldFrom || index >= oldTo) {
        this.placeCell(row.nodes[slot], index);
        if (byOneLine && !all && row.isStale(slot)) row.drawNow(slot);
      }
    }
    row.drawSoon();
  }

  private showFrom(start: number) {
    if (this.layout.vertical) this.content.moveTo(0, start);
    else this.content.moveTo(start, 0);
  }

  private placeCell(cell: Node, index: number) {
    const { layout } = this;
    if (layout.itemSize) {
      if (layout.vertical) cell.size(layout.cellWidth, layout.sizeOf(index));
      else cell.size(layout.sizeOf(index), layout.cellHeight);
    }
    cell.position.set(layout.xOf(index) + cell.pivotX * cell.scaleX, layout.yOf(index) + cell.pivotY * cell.scaleY);
  }

  /** It is drawn again when it comes back, even for the same item. */
  private hide(slot: number) {
    const { row, items } = this;
    const cell = row.nodes[slot];
    cell.visible = false;
    if (row.first + slot >= items.length && (cell.dataSource ?? null) !== null) cell.dataSource = null;
    row.spoil(slot, slot + 1);
  }

  /** Draws cells again, counted from the first that is in view: not now, but from the next frame on. */
  renderItems(from = 0, to = 0) {
    this.row.spoil(Math.max(0, from), to || this.row.nodes.length);
    this.row.drawSoon();
  }

  /** Shows an item in a cell. */
  protected renderItem(cell: Node, index: number) {
    cell.visible = true;
    cell.dataSource = this.items[index];
    this.renderHandler?.(cell, index);
    this.changeCellState(cell, index === this.selectedIndex, index);
  }

  // ---- choosing

  get selectedIndex(): number {
    return this.selection.index;
  }

  /** -1 for none. The handler hears of every change, by tap or by code. */
  set selectedIndex(value: number) {
    this.selection.choose(
      value,
      () => this.changeSelectStatus(),
      index => this.selectHandler?.(index),
    );
  }

  get selectedItem(): Any {
    return this.getItem(this.selectedIndex);
  }

  /** Shows the choice on the cells in view. */
  protected changeSelectStatus() {
    for (let slot = 0; slot < this.row.live; slot++) {
      const index = this.row.first + slot;
      this.changeCellState(this.row.nodes[slot], index === this.selectedIndex, index);
    }
  }

  protected changeCellState(cell: Node, selected: boolean, _index: number) {
    if ('selected' in cell) cell.selected = selected;
  }

  // ---- scrolling

  private get bar(): ScrollBar | null {
    return this.layout.vertical ? this.down : this.across;
  }

  /** The one in whose direction the list scrolls. */
  get scrollBar(): ScrollBar | null {
    this.settle();
    return this.bar;
  }

  override get vScrollBar(): ScrollBar | null {
    this.settle();
    return this.down;
  }

  override get hScrollBar(): ScrollBar | null {
    this.settle();
    return this.across;
  }

  protected override onScroll() {
    this.content.moveTo(this.across?.offset ?? 0, this.down?.offset ?? 0);
    if (!this.stale && !this.settling) this.arrange();
  }

  /** The first item in view. */
  get startIndex(): number {
    this.settle();
    return this.row.first;
  }

  set startIndex(value: number) {
    this.start = Math.max(0, Math.min(value, this.items.length - 1));
    if (this.scrollBar) this.scrollTo(value);
    else if (!this.stale) this.arrange();
  }

  /** The scroll value with which an item stands at the start of the list. */
  getScrollValAt(index: number): number {
    this.settle();
    return this.layout.startOf(Math.max(0, Math.min(index, this.items.length - 1)));
  }

  /** Brings an item to the start, as far as the list reaches; -1 is the top. */
  scrollTo(index: number) {
    const { scrollBar } = this;
    if (!scrollBar) this.startIndex = index;
    else {
      scrollBar.stopScroll();
      scrollBar.value = this.getScrollValAt(index);
    }
  }

  /** The same in so many milliseconds. */
  tweenTo(index: number, duration = 200, done?: () => void) {
    const { scrollBar } = this;
    if (!this.items.length) return;
    if (!scrollBar) {
      this.startIndex = index;
      done?.();
      return;
    }
    scrollBar.stopScroll();
    tween(scrollBar, { value: this.getScrollValAt(index) }, duration, { replace: true, done });
  }

  protected override onDestroy() {
    this.dropCells();
    super.onDestroy();
  }
}

registerClass('List', List);
