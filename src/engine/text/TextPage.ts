import { CanvasSource, DOMAdapter } from 'pixi.js';

/** A place to paint on, in pixels of its page. */
export interface Spot {
  page: TextPage;
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Shelf {
  y: number;
  height: number;
  /** Where the untouched rest begins. */
  end: number;
  free: Spot[];
}

/** A canvas for texts, and what the renderer draws them from. Texts stand on shelves of equal height. */
export class TextPage {
  readonly source: CanvasSource;
  readonly context: CanvasRenderingContext2D;
  private shelves: Shelf[] = [];
  private used = 0;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    const canvas = DOMAdapter.get().createCanvas(width, height);
    this.source = new CanvasSource({ resource: canvas, resolution: 1 });
    this.context = canvas.getContext('2d') as CanvasRenderingContext2D;
  }

  take(width: number, height: number): Spot | null {
    const spot = this.find(width, height);
    if (spot) this.used++;
    return spot;
  }

  private find(width: number, height: number): Spot | null {
    for (const shelf of this.shelves) {
      if (shelf.height !== height) continue;
      const free = shelf.free.findIndex(spot => spot.width >= width && spot.width < width * 1.5);
      if (free >= 0) return shelf.free.splice(free, 1)[0];
      if (shelf.end + width <= this.width) return this.cut(shelf, width);
    }
    const last = this.shelves.at(-1);
    const y = last ? last.y + last.height : 0;
    if (y + height > this.height || width > this.width) return null;
    const shelf = { y, height, end: 0, free: [] };
    this.shelves.push(shelf);
    return this.cut(shelf, width);
  }

  private cut(shelf: Shelf, width: number): Spot {
    const spot = { page: this, x: shelf.end, y: shelf.y, width, height: shelf.height };
    shelf.end += width;
    return spot;
  }

  /** True when nothing is left on the page. */
  giveBack(spot: Spot): boolean {
    if (--this.used) this.shelves.find(shelf => shelf.y === spot.y)!.free.push(spot);
    else this.shelves = [];
    return !this.used;
  }
}
