/** Where the lines of a list lie along the direction in which it scrolls. */
export interface ListLines {
  readonly count: number;
  /** From the first line's start to the last one's end. */
  readonly length: number;
  /** From one line to the next, where they are shortest. */
  readonly step: number;
  startOf(line: number): number;
  sizeOf(line: number): number;
  /** The line at a distance from the start. The space before a line belongs to it. */
  lineAt(distance: number): number;
}

/** Lines of one size. */
export class EvenLines implements ListLines {
  readonly step: number;

  constructor(
    readonly count: number,
    private readonly size: number,
    space: number,
  ) {
    this.step = Math.max(1, size + space);
  }

  get length(): number {
    return this.count ? (this.count - 1) * this.step + this.size : 0;
  }

  startOf(line: number): number {
    return line * this.step;
  }

  sizeOf(): number {
    return this.size;
  }

  lineAt(distance: number): number {
    return inRange(Math.floor((distance + this.step - this.size) / this.step), this.count);
  }
}

/** Each line has a size of its own. */
export class UnevenLines implements ListLines {
  readonly length: number;
  readonly step: number;
  private readonly starts: number[] = [];

  constructor(
    private readonly sizes: readonly number[],
    private readonly space: number,
  ) {
    let start = 0;
    for (const size of sizes) {
      this.starts.push(start);
      start += size + space;
    }
    this.length = sizes.length ? start - space : 0;
    this.step = Math.max(1, Math.round(sizes.reduce((one, other) => Math.min(one, other), sizes[0] ?? 0) + space));
  }

  get count(): number {
    return this.sizes.length;
  }

  startOf(line: number): number {
    return this.starts[line] ?? 0;
  }

  sizeOf(line: number): number {
    return this.sizes[line] ?? 0;
  }

  lineAt(distance: number): number {
    let low = 0;
    let high = this.count - 1;
    while (low < high) {
      const middle = (low + high + 1) >> 1;
      if (this.starts[middle] - this.space <= distance) low = middle;
      else high = middle - 1;
    }
    return Math.max(0, low);
  }
}

const inRange = (line: number, count: number) => Math.max(0, Math.min(line, count - 1));
