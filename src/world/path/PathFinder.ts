/** Cells from start to end, both included, column and row in turns: [x0, y0, x1, y1 ...]. */
export type CellPath = number[];

interface Window {
  left: number;
  top: number;
  /** Not included. */
  right: number;
  bottom: number;
}

/** How much more the way that is left counts than the way that was gone: straight for the goal, at nearly no detour. */
const weight = 2;

/**
 * Ways over a grid of cells, in four directions. All it works on is made once with the grid: a search leaves a number on
 * the cells that it touches, and the next one takes another number. Islands of free cells are numbered as well, so that
 * a goal that cannot be reached costs nothing.
 */
export class PathFinder {
  private readonly free: Uint8Array;
  private islands: Int32Array | null = null;
  /** The search that came to a cell last; the way to it, and whence it came. */
  private readonly seen: Uint32Array;
  private readonly done: Uint32Array;
  private readonly cost: Uint32Array;
  private readonly from: Int32Array;
  private search = 0;
  /** A heap of cells, the best first, with their ranks. */
  private heap: Int32Array;
  private ranks: Float64Array;
  private size = 0;

  constructor(
    readonly columns: number,
    readonly rows: number,
  ) {
    const count = columns * rows;
    this.free = new Uint8Array(count).fill(1);
    this.seen = new Uint32Array(count);
    this.done = new Uint32Array(count);
    this.cost = new Uint32Array(count);
    this.from = new Int32Array(count);
    this.heap = new Int32Array(1024);
    this.ranks = new Float64Array(1024);
  }

  setWalkable(column: number, row: number, walkable: boolean) {
    this.free[row * this.columns + column] = walkable ? 1 : 0;
    this.islands = null;
  }

  isInside(column: number, row: number): boolean {
    return column >= 0 && row >= 0 && column < this.columns && row < this.rows;
  }

  isWalkable(column: number, row: number): boolean {
    return this.isInside(column, row) && this.free[row * this.columns + column] === 1;
  }

  /** Empty when there is no way, or none inside the window. */
  find(startX: number, startY: number, endX: number, endY: number, window: Window = this.whole): CellPath {
    if (!this.isInside(startX, startY) || !this.isInside(endX, endY)) return [];
    const [start, end] = [startY * this.columns + startX, endY * this.columns + endX];
    if (start === end) return [startX, startY];
    if (!this.free[end] || !this.isConnected(start, end) || !this.run(start, end, window)) return [];
    return this.trace(start, end);
  }

  private get whole(): Window {
    return { left: 0, top: 0, right: this.columns, bottom: this.rows };
  }

  // ---- islands

  private isConnected(start: number, end: number): boolean {
    this.islands ??= this.numberIslands();
    if (this.free[start]) return this.islands[start] === this.islands[end];
    // Whoever stands in a blocked cell may leave it to any side.
    return this.neighbours(start).some(cell => this.islands![cell] === this.islands![end]);
  }

  private neighbours(cell: number): number[] {
    const { columns, free } = this;
    const x = cell % columns;
    const sides = [x > 0 ? cell - 1 : -1, x < columns - 1 ? cell + 1 : -1, cell - columns, cell + columns];
    return sides.filter(side => side >= 0 && side < free.length && free[side]);
  }

  private numberIslands(): Int32Array {
    const { columns, free } = this;
    const islands = new Int32Array(free.length);
    const stack: number[] = [];
    let island = 0;
    for (let first = 0; first < free.length; first++) {
      if (!free[first] || islands[first]) continue;
      islands[first] = ++island;
      stack.push(first);
      while (stack.length) {
        const cell = stack.pop()!;
        const x = cell % columns;
        for (let side = 0; side < 4; side++) {
          if (side === 0 ? x === 0 : side === 1 && x === columns - 1) continue;
          const next = cell + (side === 0 ? -1 : side === 1 ? 1 : side === 2 ? -columns : columns);
          if (next < 0 || next >= free.length || !free[next] || islands[next]) continue;
          islands[next] = island;
          stack.push(next);
        }
      }
    }
    return islands;
  }

  // ---- the search

  private run(start: number, end: number, { left, top, right, bottom }: Window): boolean {
    const { columns, free, seen, done, cost, from } = this;
    const search = this.nextSearch();
    const endX = end % columns;
    const endY = (end - endX) / columns;
    this.size = 0;
    seen[start] = search;
    cost[start] = 0;
    this.push(start, 0);
    while (this.size) {
      const cell = this.pop();
      if (cell === end) return true;
      if (done[cell] === search) continue;
      done[cell] = search;
      const x = cell % columns;
      const y = (cell - x) / columns;
      const next = cost[cell] + 1;
      for (let side = 0; side < 4; side++) {
        const toX = side === 0 ? x - 1 : side === 1 ? x + 1 : x;
        const toY = side === 2 ? y - 1 : side === 3 ? y + 1 : y;
        if (toX < left || toY < top || toX >= right || toY >= bottom) continue;
        const to = toY * columns + toX;
        if (!free[to] || done[to] === search || (seen[to] === search && cost[to] <= next)) continue;
        seen[to] = search;
        cost[to] = next;
        from[to] = cell;
        this.push(to, next + weight * (Math.abs(endX - toX) + Math.abs(endY - toY)));
      }
    }
    return false;
  }

  private nextSearch(): number {
    if (++this.search > 0xffffffff) {
      this.seen.fill(0);
      this.done.fill(0);
      this.search = 1;
    }
    return this.search;
  }

  private trace(start: number, end: number): CellPath {
    const path: CellPath = [];
    for (let cell = end; ; cell = this.from[cell]) {
      const x = cell % this.columns;
      path.push((cell - x) / this.columns, x);
      if (cell === start) return path.reverse();
    }
  }

  // ---- the heap

  private push(cell: number, rank: number) {
    if (this.size === this.heap.length) this.grow();
    const { heap, ranks } = this;
    let place = this.size++;
    while (place > 0) {
      const above = (place - 1) >> 1;
      if (ranks[above] <= rank) break;
      heap[place] = heap[above];
      ranks[place] = ranks[above];
      place = above;
    }
    heap[place] = cell;
    ranks[place] = rank;
  }

  private pop(): number {
    const { heap, ranks } = this;
    const best = heap[0];
    const size = --this.size;
    const cell = heap[size];
    const rank = ranks[size];
    let place = 0;
    for (let below = 1; below < size; below = 2 * place + 1) {
      if (below + 1 < size && ranks[below + 1] < ranks[below]) below++;
      if (ranks[below] >= rank) break;
      heap[place] = heap[below];
      ranks[place] = ranks[below];
      place = below;
    }
    heap[place] = cell;
    ranks[place] = rank;
    return best;
  }

  private grow() {
    const { heap, ranks } = this;
    this.heap = new Int32Array(heap.length * 2);
    this.ranks = new Float64Array(ranks.length * 2);
    this.heap.set(heap);
    this.ranks.set(ranks);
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
    const [stepX, stepY] = [Math.sign(endX - startX), Math.sign(endY - startY)];
    const [across, down] = [Math.abs(endX - startX), Math.abs(endY - startY)];
    let [x, y, lead] = [startX, startY, across - down];
    while (x !== endX || y !== endY) {
      if (lead === 0) {
        if (!this.isWalkable(x + stepX, y) || !this.isWalkable(x, y + stepY)) return false;
        x += stepX;
        y += stepY;
        lead += 2 * (across - down);
      } else if (lead > 0) {
        x += stepX;
        lead -= 2 * down;
      } else {
        y += stepY;
        lead += 2 * across;
      }
      if (!this.isWalkable(x, y)) return false;
    }
    return true;
  }
}
