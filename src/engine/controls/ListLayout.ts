import { EvenLines, type ListLines, UnevenLines } from './ListLines';

/** Gives an item its size along the list. */
// biome-ignore lint/suspicious/noExplicitAny: each list has items of its own
export type ItemSize = (item: any, index: number) => number;

/**
 * Where the items of a list stand: in lines across the direction in which it scrolls. Counts that are 0 follow from the
 * list's size; sizes that are 0 follow from the counts.
 */
export class ListLayout {
  vertical = true;
  repeatX = 0;
  repeatY = 0;
  spaceX = 0;
  spaceY = 0;
  cellWidth = 0;
  cellHeight = 0;
  /** With it every line has one item, of its own size. */
  itemSize: ItemSize | null = null;

  /** Items in a line, lines that fit into view, and the length of what one sees. */
  perLine = 1;
  fitting = 1;
  view = 0;
  lines: ListLines = new EvenLines(0, 1, 0);

  /** A width or height of 0 is that of the content. */
  update(items: readonly unknown[], width: number, height: number) {
    const { vertical, itemSize, spaceX, spaceY, cellWidth, cellHeight } = this;
    const across = vertical
      ? this.repeatX || fit(width, cellWidth, spaceX)
      : this.repeatY || fit(height, cellHeight, spaceY);
    this.perLine = itemSize ? 1 : across;
    this.lines = itemSize
      ? new UnevenLines(items.map(itemSize), this.space)
      : new EvenLines(Math.ceil(items.length / across), this.cellSize, this.space);
    const room = vertical ? height : width;
    const wanted = vertical ? this.repeatY : this.repeatX;
    this.fitting = wanted || (room ? fit(room, this.cellSize, this.space) : Math.max(1, this.lines.count));
    this.view = room || this.lengthOf(this.fitting);
  }

  /** Of a cell and the space after it, along the list. */
  get space(): number {
    return this.vertical ? this.spaceY : this.spaceX;
  }

  get cellSize(): number {
    return this.vertical ? this.cellHeight : this.cellWidth;
  }

  private lengthOf(lines: number): number {
    const last = Math.min(lines, this.lines.count) - 1;
    return last < 0 ? 0 : this.lines.startOf(last) + this.lines.sizeOf(last);
  }

  /** The content's size across the list. */
  get breadth(): number {
    return this.vertical
      ? this.perLine * (this.cellWidth + this.spaceX) - this.spaceX
      : this.perLine * (this.cellHeight + this.spaceY) - this.spaceY;
  }

  xOf(index: number): number {
    const column = index % this.perLine;
    return this.vertical ? column * (this.cellWidth + this.spaceX) : this.startOf(index);
  }

  yOf(index: number): number {
    const row = index % this.perLine;
    return this.vertical ? this.startOf(index) : row * (this.cellHeight + this.spaceY);
  }

  /** How far an item's line is from the start of the list. */
  startOf(index: number): number {
    return this.lines.startOf(Math.floor(index / this.perLine));
  }

  sizeOf(index: number): number {
    return this.lines.sizeOf(Math.floor(index / this.perLine));
  }
}

const fit = (room: number, size: number, space: number) =>
  Math.max(1, Math.floor((room + space) / Math.max(1, size + space)));
