/** A rectangle in pixels. */
export interface Spot {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Shares out a page in rectangles of all sizes, which come and go. What is left are rectangles, too. */
export class FreeRoom {
  private free: Spot[];
  private taken = 0;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.free = [this.whole];
  }

  private get whole(): Spot {
    return { x: 0, y: 0, width: this.width, height: this.height };
  }

  /** Where it fits most tightly; null if it fits nowhere. */
  take(width: number, height: number): Spot | null {
    let best: Spot | null = null;
    let least = Number.POSITIVE_INFINITY;
    for (const spot of this.free) {
      const slack = Math.min(spot.width - width, spot.height - height);
      if (spot.width < width || spot.height < height || slack >= least) continue;
      [best, least] = [spot, slack];
    }
    if (!best) return null;
    this.taken++;
    this.free.splice(this.free.indexOf(best), 1);
    this.cut(best, width, height);
    return { x: best.x, y: best.y, width, height };
  }

  /** Leaves one large rest and a small one. */
  private cut({ x, y, width, height }: Spot, usedWidth: number, usedHeight: number) {
    const [beside, below] = [width - usedWidth, height - usedHeight];
    const isWide = below > beside;
    const rests = [
      { x: x + usedWidth, y, width: beside, height: isWide ? usedHeight : height },
      { x, y: y + usedHeight, width: isWide ? width : usedWidth, height: below },
    ];
    this.free.push(...rests.filter(rest => rest.width && rest.height));
  }

  /** True when all is free again. */
  giveBack(spot: Spot): boolean {
    if (--this.taken) this.join(spot);
    else this.free = [this.whole];
    return !this.taken;
  }

  private join(spot: Spot) {
    const index = this.free.findIndex(other => joined(spot, other));
    if (index < 0) this.free.push(spot);
    else this.join(joined(spot, this.free.splice(index, 1)[0])!);
  }
}

/** Two that have a whole side in common. */
function joined(one: Spot, other: Spot): Spot | null {
  const [x, y] = [Math.min(one.x, other.x), Math.min(one.y, other.y)];
  const { width, height } = one;
  if (one.x === other.x && width === other.width && (one.y + height === other.y || other.y + other.height === one.y))
    return { x, y, width, height: height + other.height };
  if (one.y === other.y && height === other.height && (one.x + width === other.x || other.x + other.width === one.x))
    return { x, y, width: width + other.width, height };
  return null;
}
