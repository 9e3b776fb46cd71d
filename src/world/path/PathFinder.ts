/** Cells from start to end, both included, column and row in turns: [x0, y0, x1, y1 ...]. */
export type CellPath = number[];

interface Window {
  left: number;
  top: number;
  /** Not included. */
  right: number;
  bottom: number;
}

const blocked = 0xffffffff;

/**
 * Shortest ways over a grid of cells, in four directions. Each step either keeps to the shortest way that is still possible,
 * or makes it longer by two. So there is nothing to sort: who keeps to it goes on one stack, who leaves it on the other,
 * whose turn comes when the first is empty. The last on a stack goes first, which leads straight to the goal over open
 * ground. Islands of free cells are numbered, so that a goal that cannot be reached costs nothing.
 */
export class PathFinder {
  /** Cells lie in rows of a power of two, with a blocked one on every side. */
  private readonly shift: number;
  private readonly stride: number;
  /** The last search that came to a cell, times four, and the side to which it went; or blocked. */
  private readonly marks: Uint32Array;
  private search = 0;
  private islands: Int32Array | null = null;
  /** Cells to go on from, times four, and the side to which one comes to them. */
  private near: Int32Array = new Int32Array(1024);
  private far: Int32Array = new Int32Array(1024);

  constructor(
    readonly columns: number,
    readonly rows: number,
  ) {
    this.shift = Math.ceil(Math.log2(columns + 2));
    this.stride = 1 << this.shift;
    this.marks = new Uint32Array(this.stride * (rows + 2)).fill(blocked);
    for (let row = 0; row < rows; row++) this.marks.fill(0, this.at(0, row), this.at(columns, row));
  }

  private at(column: number, row: number): number {
    return ((row + 1) << this.shift) + column + 1;
  }

  setWalkable(column: number, row: number, walkable: boolean) {
    this.marks[this.at(column, row)] = walkable ? 0 : blocked;
    this.islands = null;
  }

  isInside(column: number, row: number): boolean {
    return column >= 0 && row >= 0 && column < this.columns && row < this.rows;
  }

  isWalkable(column: number, row: number): boolean {
    return this.isInside(column, row) && this.marks[this.at(column, row)] !== blocked;
  }

  /** Empty when there is no way, or none inside the window. */
  find(startX: number, startY: number, endX: number, endY: number, window: Window = this.whole): CellPath {
    if (!this.isInside(startX, startY) || !this.isInside(endX, endY)) return [];
    const { marks } = this;
    const [start, end] = [this.at(startX, startY), this.at(endX, endY)];
    if (start === end) return [startX, startY];
    if (marks[end] === blocked || !this.isConnected(start, end)) return [];
    const before = marks[start];
    const path = this.run(start, end, window) ? this.trace(start, end) : [];
    if (before === blocked) marks[start] = blocked;
    return path;
  }

  private get whole(): Window {
    return { left: 0, top: 0, right: this.columns, bottom: this.rows };
  }

  // ---- islands

  private isConnected(start: number, end: number): boolean {
    const islands = (this.islands ??= this.numberIslands());
    if (islands[start]) return islands[start] === islands[end];
    // Whoever stands in a blocked cell may leave it to any side.
    return this.sides.some(side => islands[start + side] === islands[end]);
  }

  private get sides(): [left: number, right: number, up: number, down: number] {
    return [-1, 1, -this.stride, this.stride];
  }

  private numberIslands(): Int32Array {
    const { marks, sides } = this;
    const islands = new Int32Array(marks.length);
    const stack: number[] = [];
    let island = 0;
    for (let first = 0; first < marks.length; first++) {
      if (marks[first] === blocked || islands[first]) continue;
      islands[first] = ++island;
      stack.push(first);
      while (stack.length) {
        const cell = stack.pop()!;
        for (const side of sides) {
          const next = cell + side;
          if (marks[next] === blocked || islands[next]) continue;
          islands[next] = island;
          stack.push(next);
        }
      }
    }
    return islands;
  }

  // ---- the search

  private run(start: number, end: number, window: Window): boolean {
    const { marks, stride, shift } = this;
    const search = this.nextSearch();
    const endX = end & (stride - 1);
    const endY = end >> shift;
    const [left, right] = [window.left + 1, window.right];
    const [top, bottom] = [window.top + 1, window.bottom];
    let { near, far } = this;
    let [nearSize, farSize] = [1, 0];
    near[0] = start * 4;
    while (nearSize) {
      const step = near[--nearSize];
      const cell = step >> 2;
      if (marks[cell] < search || cell === start) {
        marks[cell] = search + (step & 3);
        if (cell === end) return true;
        if (nearSize + 4 > near.length) near = this.near = grown(near);
        if (farSize + 4 > far.length) far = this.far = grown(far);
        const x = cell & (stride - 1);
        const y = cell >> shift;
        const [across, down] = [endX - x, endY - y];
        const isWide = Math.abs(across) > Math.abs(down);
        // The longer side comes last on the stack, and so goes first: ways are staircases, which can be made straight.
        for (let turn = 0; turn < 2; turn++) {
          if (isWide === (turn === 1)) {
            if (x > left && marks[cell - 1] < search) {
              if (across < 0) near[nearSize++] = (cell - 1) * 4;
              else far[farSize++] = (cell - 1) * 4;
            }
            if (x < right && marks[cell + 1] < search) {
              if (across > 0) near[nearSize++] = (cell + 1) * 4 + 1;
              else far[farSize++] = (cell + 1) * 4 + 1;
            }
          } else {
            if (y > top && marks[cell - stride] < search) {
              if (down < 0) near[nearSize++] = (cell - stride) * 4 + 2;
              else far[farSize++] = (cell - stride) * 4 + 2;
            }
            if (y < bottom && marks[cell + stride] < search) {
              if (down > 0) near[nearSize++] = (cell + stride) * 4 + 3;
              else far[farSize++] = (cell + stride) * 4 + 3;
            }
          }
        }
      }
      if (!nearSize) {
        [near, far, nearSize, farSize] = [far, near, farSize, 0];
        [this.near, this.far] = [near, far];
      }
    }
    return false;
  }

  private nextSearch(): number {
    this.search += 4;
    if (this.search >= blocked - 3) {
      this.marks.forEach((mark, cell) => {
        if (mark !== blocked) this.marks[cell] = 0;
      });
      this.search = 4;
    }
    return this.search;
  }

  private trace(start: number, end: number): CellPath {
    const { marks, sides, shift, stride } = this;
    const path: CellPath = [];
    for (let cell = end; ; cell -= sides[marks[cell] & 3]) {
      path.push((cell >> shift) - 1, (cell & (stride - 1)) - 1);
      if (cell === start) return path.reverse();
    }
  }

  // ---- straight pieces

  /** The same way with as few corners as straight lines over free cells allow. */
  smooth(path: CellPath): CellPath {
    if (path.length < 6) return path;
    const smoothed = path.slice(0, 2);
    let [x, y] = smoothed;
    for (let index = 4; index < path.length; index += 2) {
      if (this.isClear(x, y, path[index], path[index + 1])) continue;
      [x, y] = [path[index - 2], path[index - 1]];
      smoothed.push(x, y);
    }
    smoothed.push(...path.slice(-2));
    return smoothed;
  }

  /** Whether every cell that the line between two middles touches is free; a corner between two cells touches both. */
  private isClear(startX: number, startY: number, endX: number, endY: number): boolean {
    const { marks } = this;
    const stepX = Math.sign(endX - startX);
    const stepY = Math.sign(endY - startY) * this.stride;
    const [across, down] = [Math.abs(endX - startX), Math.abs(endY - startY)];
    const end = this.at(endX, endY);
    let cell = this.at(startX, startY);
    let lead = across - down;
    while (cell !== end) {
      if (lead === 0) {
        if (marks[cell + stepX] === blocked || marks[cell + stepY] === blocked) return false;
        cell += stepX + stepY;
        lead += 2 * (across - down);
      } else if (lead > 0) {
        cell += stepX;
        lead -= 2 * down;
      } else {
        cell += stepY;
        lead += 2 * across;
      }
      if (marks[cell] === blocked) return false;
    }
    return true;
  }
}

function grown(stack: Int32Array): Int32Array {
  const larger = new Int32Array(stack.length * 2);
  larger.set(stack);
  return larger;
}
