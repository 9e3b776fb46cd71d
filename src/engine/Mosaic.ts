import { Bounds, type Container, type InstructionSet, Texture } from 'pixi.js';

declare global {
  namespace PixiMixins {
    interface RendererPipes {
      mosaic: { addRenderable(node: Container & { mosaic: Mosaic }, instructions: InstructionSet): void };
    }
  }
}

/** Numbers of one tile's place: its matrix (a, b, c, d, x, y) and its alpha. */
export const placeSize = 7;

/** Numbers of one tile's shape: its edges around its origin, and its four corners in the texture. */
export const shapeSize = 12;

/** A picture of a mosaic, and where its pixels lie around its own origin. */
export interface Tile {
  texture: Texture;
  left: number;
  top: number;
  right: number;
  bottom: number;
  /** Only adds light to what lies below. */
  glows: boolean;
}

/** What the renderer draws in one go. It belongs to the renderer's pipe. */
export interface Piece {
  readonly parts: readonly number[];
}

/**
 * Many small pictures that one node draws: the limbs of a figure, the letters of a number. A crowd has hundreds of them,
 * and a node for each would cost more than the drawing. The node has `renderPipeId = 'mosaic'`, and tells pixi
 * when it has moved tiles.
 */
export class Mosaic {
  readonly tiles: Tile[] = [];
  /** Where the tiles lie, `placeSize` numbers each. Others may share the array. */
  places: Float32Array = new Float32Array(0);
  /** What the card is told of the pictures, `shapeSize` numbers each: a fight has thousands, and runs through them in a row. */
  shapes: Float32Array = new Float32Array(0);
  /** Null: to be cut anew. */
  pieces: readonly Piece[] | null = null;

  constructor(readonly owner: Container) {}

  /** So many empty tiles. */
  clear(count: number) {
    this.tiles.length = 0;
    while (this.tiles.length < count)
      this.tiles.push({ texture: Texture.EMPTY, left: 0, top: 0, right: 0, bottom: 0, glows: false });
    this.shapes = new Float32Array(count * shapeSize);
    this.recut();
  }

  /** The anchor is the share of the picture's size that lies on the tile's origin. */
  setTexture(index: number, texture: Texture, anchorX = 0, anchorY = 0) {
    const tile = this.tiles[index];
    if (tile.texture === texture) return;
    if (tile.texture.source !== texture.source) this.recut();
    tile.texture = texture;
    const { orig, trim } = texture;
    tile.left = (trim?.x ?? 0) - anchorX * orig.width;
    tile.top = (trim?.y ?? 0) - anchorY * orig.height;
    tile.right = tile.left + (trim ?? orig).width;
    tile.bottom = tile.top + (trim ?? orig).height;
    const { x0, y0, x1, y1, x2, y2, x3, y3 } = texture.uvs;
    const { left, top, right, bottom } = tile;
    this.shapes.set([left, top, right, bottom, x0, y0, x1, y1, x2, y2, x3, y3], index * shapeSize);
  }

  private recut() {
    this.pieces = null;
    const group = this.owner.renderGroup ?? this.owner.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  /** How far the tiles reach. */
  get bounds(): Bounds {
    const bounds = new Bounds();
    const { places } = this;
    for (const [index, { texture, left, top, right, bottom }] of this.tiles.entries()) {
      const [a, b, c, d, tx, ty, alpha] = places.subarray(index * placeSize, (index + 1) * placeSize);
      if (texture === Texture.EMPTY || !alpha) continue;
      for (const [x, y] of [
        [left, top],
        [right, top],
        [left, bottom],
        [right, bottom],
      ]) {
        const [atX, atY] = [a * x + c * y + tx, b * x + d * y + ty];
        bounds.minX = Math.min(bounds.minX, atX);
        bounds.maxX = Math.max(bounds.maxX, atX);
        bounds.minY = Math.min(bounds.minY, atY);
        bounds.maxY = Math.max(bounds.maxY, atY);
      }
    }
    return bounds.isValid ? bounds : new Bounds(0, 0, 0, 0);
  }
}
