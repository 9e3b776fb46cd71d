import { tileSize } from '../figures/ground/layers';
import { smooth } from '../figures/ground/noise';
import type { Archipelago, Soil } from './Island';
import { join, moved, nowhere, ragged, type Shape } from './shapes';

/** From the bottom up, with the tile sheets of the same names. */
export const groundLayers = ['shallow', 'sand', 'grass', 'cliff', 'stone', 'pier'] as const;
type Layer = (typeof groundLayers)[number];

/** What nothing shines through: the layers below need not be drawn there. */
const opaque: readonly Layer[] = ['pier', 'cliff', 'grass', 'sand'];
const shallowWidth = 2.2;
const usualBeach = 2;
/** So far below the edge of a rock its wall reaches, in tiles. */
const wall = 0.5;

/**
 * The ground of a whole archipelago. A layer covers corners of tiles; each tile then shows the picture for its four
 * corners: 1 upper left, 2 upper right, 4 lower left, 8 lower right.
 */
export class Ground {
  readonly columns: number;
  readonly rows: number;
  private readonly corners = new Map<Layer, Uint8Array>();

  constructor(private readonly archipelago: Archipelago) {
    const { islands } = archipelago;
    this.columns = Math.max(...islands.map(({ island, left }) => left + island.width));
    this.rows = Math.max(...islands.map(({ island, top }) => top + island.height));
    const land = ragged(this.all('land'), 1.5);
    const beach = ragged(this.beaches(), 0.7, 5);
    const rocks = ragged(this.all('cliffs'), 0.8, 9);
    const sand = this.all('sand');
    this.cover('shallow', (x, y) => land(x, y) > -shallowWidth);
    this.cover('sand', (x, y) => land(x, y) > 0);
    this.cover('grass', (x, y) => land(x, y) > 0 && land(x, y) + beach(x, y) > 0 && sand(x, y) < 0);
    this.cover('cliff', (x, y) => rocks(x, y) > 0 && land(x, y) > 1);
    this.cover('stone', this.all('paths'));
    this.cover('pier', this.all('piers'));
  }

  /** One kind of shape of all islands. */
  all(kind: 'land' | 'sand' | 'cliffs' | 'paths' | 'piers' | 'safe' | 'clearing'): Shape {
    return join(
      nowhere,
      ...this.archipelago.islands.flatMap(({ island, left, top }) => {
        const shape = island[kind];
        return shape ? [moved(shape, left, top)] : [];
      }),
    );
  }

  /** Below 0 by the width of the beach. */
  private beaches(): Shape {
    return (x, y) => -(this.islandAt(x, y)?.island.beach ?? usualBeach);
  }

  islandAt(x: number, y: number) {
    return this.archipelago.islands.find(
      ({ island, left, top }) => x >= left && y >= top && x < left + island.width && y < top + island.height,
    );
  }

  private cover(layer: Layer, covers: (x: number, y: number) => boolean | number) {
    const corners = new Uint8Array((this.columns + 1) * (this.rows + 1));
    for (let y = 0; y <= this.rows; y++)
      for (let x = 0; x <= this.columns; x++) corners[y * (this.columns + 1) + x] = Number(Number(covers(x, y)) > 0);
    this.corners.set(layer, corners);
    // Two corners that only touch look like a knot: the land takes a third.
    for (let y = 0; y < this.rows; y++)
      for (let x = 0; x < this.columns; x++)
        if ([6, 9].includes(this.maskOf(layer, x, y)))
          corners[y * (this.columns + 1) + x] = corners[y * (this.columns + 1) + x + 1] = 1;
  }

  private corner(layer: Layer, x: number, y: number): number {
    const column = Math.min(this.columns, Math.max(0, x));
    const row = Math.min(this.rows, Math.max(0, y));
    return this.corners.get(layer)![row * (this.columns + 1) + column];
  }

  maskOf(layer: Layer, x: number, y: number): number {
    return (
      this.corner(layer, x, y) +
      2 * this.corner(layer, x + 1, y) +
      4 * this.corner(layer, x, y + 1) +
      8 * this.corner(layer, x + 1, y + 1)
    );
  }

  /** The picture's number in the layer's sheet, -1 for none. */
  tileAt(layer: Layer, x: number, y: number): number {
    const mask = this.maskOf(layer, x, y);
    const above = groundLayers.slice(groundLayers.indexOf(layer) + 1);
    const isHidden = above.some(other => opaque.includes(other) && this.maskOf(other, x, y) === 15);
    if (layer === 'cliff' && !mask) return -1;
    if (!mask || isHidden) return -1;
    return mask + 16 * ((x * 7 + y * 13 + ((x * y) % 5)) % 4);
  }

  /** How much of a layer is at a place, 0 to 1, as its pictures have it. */
  coverAt(layer: Layer, x: number, y: number): number {
    const [column, row] = [Math.floor(x), Math.floor(y)];
    const [across, down] = [smooth(x - column), smooth(y - row)];
    const upper = this.corner(layer, column, row) * (1 - across) + this.corner(layer, column + 1, row) * across;
    const lower = this.corner(layer, column, row + 1) * (1 - across) + this.corner(layer, column + 1, row + 1) * across;
    return upper * (1 - down) + lower * down;
  }

  soilAt(x: number, y: number): Soil {
    if (this.coverAt('cliff', x, y) > 0.5 || this.coverAt('cliff', x, y - wall) > 0.5) return 'cliff';
    if (this.coverAt('grass', x, y) > 0.5) return 'grass';
    if (this.coverAt('sand', x, y) > 0.5) return 'beach';
    return this.coverAt('shallow', x, y) > 0.5 ? 'shallow' : 'sea';
  }

  isPaved(x: number, y: number): boolean {
    return this.coverAt('stone', x, y) > 0.4 || this.isPier(x, y);
  }

  isPier(x: number, y: number): boolean {
    return this.corner('pier', Math.round(x), Math.round(y)) > 0;
  }

  /** Whether figures can stand there, things aside. */
  isFirm(x: number, y: number): boolean {
    if (this.isPier(x, y)) return true;
    return this.coverAt('sand', x, y) > 0.55 && this.soilAt(x, y) !== 'cliff';
  }
}

export { tileSize };
