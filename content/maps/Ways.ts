import { ETileProperty } from '../../src/world/map/mapEnums';
import type { Ground } from './Ground';
import { cell, type Placed, tile } from './Plants';
import type { Picture } from './props';
import type { Shape } from './shapes';

/** Where figures can walk, by cells of 32 pixels. Nobody turns into a ghost behind a tree: the tree thins out. */
export class Ways {
  readonly columns: number;
  readonly rows: number;
  private readonly cells: Uint8Array;

  constructor(ground: Ground, placed: readonly Placed[], pictures: Readonly<Record<string, Picture>>) {
    this.columns = (ground.columns * tile) / cell;
    this.rows = (ground.rows * tile) / cell;
    this.cells = new Uint8Array(this.columns * this.rows).fill(ETileProperty.red);
    this.eachCell(0, 0, this.columns * cell, this.rows * cell, (x, y, index) => {
      if (ground.isFirm(x / tile, y / tile)) this.cells[index] = ETileProperty.green;
    });
    for (const thing of placed) this.block(thing, pictures[thing.prop]);
  }

  /** All cells whose middle lies in a rectangle of pixels. */
  private eachCell(
    left: number,
    top: number,
    width: number,
    height: number,
    visit: (x: number, y: number, index: number) => void,
  ) {
    const first = (from: number) => Math.max(0, Math.ceil(from / cell - 0.5));
    for (let row = first(top); row < this.rows && (row + 0.5) * cell < top + height; row++)
      for (let column = first(left); column < this.columns && (column + 0.5) * cell < left + width; column++)
        visit((column + 0.5) * cell, (row + 0.5) * cell, row * this.columns + column);
  }

  /** A way must lead to whatever one can fell or mine. */
  private block({ x, y }: Placed, { foot: [width, height], refId }: Picture) {
    if (!width || refId) return;
    this.eachCell(x - width / 2, y - height, width, height * 1.3, (_x, _y, index) => {
      this.cells[index] = ETileProperty.red;
    });
  }

  at(column: number, row: number): ETileProperty {
    if (column < 0 || row < 0 || column >= this.columns || row >= this.rows) return ETileProperty.red;
    return this.cells[row * this.columns + column];
  }

  /** Whether one can stand at a place in pixels. */
  isOpen(x: number, y: number): boolean {
    return this.at(Math.floor(x / cell), Math.floor(y / cell)) !== ETileProperty.red;
  }

  /** On how much of a disc one can stand, 0 to 1; in pixels. */
  openShare(x: number, y: number, radius: number): number {
    const step = cell / 4;
    const places: boolean[] = [];
    for (let down = -radius; down <= radius; down += step)
      for (let across = -radius; across <= radius; across += step)
        if (Math.hypot(across, down) <= radius) places.push(this.isOpen(x + across, y + down));
    return places.filter(Boolean).length / places.length;
  }

  /** Blocks what cannot be reached from a place, in pixels, so that nothing is put there. */
  closeAllBut(x: number, y: number) {
    const start = Math.floor(y / cell) * this.columns + Math.floor(x / cell);
    if (this.cells[start] === ETileProperty.red) throw new Error(`Nobody can stand at ${x}, ${y}`);
    const reached = new Set([start]);
    for (const index of reached)
      for (const next of [index - 1, index + 1, index - this.columns, index + this.columns])
        if (this.cells[next] && this.cells[next] !== ETileProperty.red) reached.add(next);
    for (let index = 0; index < this.cells.length; index++)
      if (!reached.has(index)) this.cells[index] = ETileProperty.red;
  }

  /** For ships. Between them and the land some water stays closed. */
  openLanes(lanes: Shape) {
    const isLane = (x: number, y: number) => lanes(x / tile, y / tile) > 0;
    const open: number[] = [];
    this.eachCell(0, 0, this.columns * cell, this.rows * cell, (x, y, index) => {
      if (isLane(x, y)) open.push(index);
    });
    const around = [0, 1, -1].flatMap(across => [0, 1, -1].map(down => across + down * this.columns));
    for (const index of open)
      if (around.some(step => (this.cells[index + step] ?? ETileProperty.red) !== ETileProperty.red))
        throw new Error(`A ship would run aground at ${index % this.columns}, ${Math.floor(index / this.columns)}`);
    for (const index of open) this.cells[index] = ETileProperty.green;
  }

  /** The nearest cell to a place, in pixels, on which one can stand with room around. */
  nearest(x: number, y: number): { column: number; row: number } {
    const [column, row] = [Math.floor(x / cell), Math.floor(y / cell)];
    for (let reach = 0; reach < 12; reach++)
      for (let down = -reach; down <= reach; down++)
        for (let across = -reach; across <= reach; across++)
          if (Math.max(Math.abs(down), Math.abs(across)) === reach && this.hasRoom(column + across, row + down))
            return { column: column + across, row: row + down };
    throw new Error(`Nobody can stand near ${x}, ${y}`);
  }

  private hasRoom(column: number, row: number): boolean {
    for (let down = -1; down <= 1; down++)
      for (let across = -1; across <= 1; across++)
        if (this.at(column + across, row + down) === ETileProperty.red) return false;
    return true;
  }
}
