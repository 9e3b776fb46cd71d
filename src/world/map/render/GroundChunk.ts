import { CanvasSource, DOMAdapter, Sprite, Texture } from 'pixi.js';
import { pixelsOf } from '#engine/load/CardImage';
import { Node } from '#engine/Node';
import type { TileTextureCtrl } from './TileTextureCtrl';

export const chunkSize = 512;
/** The last column and row are there twice, so that nothing shines through between two chunks on a scaled stage. */
const seam = 1;
const size = chunkSize + seam;

/** Of the sea, which is seen where the ground is still being painted. */
const seaColour = 0x1c8ac6;

/** Canvases of chunks that have gone, to be painted over. */
const spares: HTMLCanvasElement[] = [];
const mostSpares = 8;

/**
 * A picture of a piece of ground, painted step by step. It is kept as a canvas: the graphics card takes it from there,
 * also after it has lost everything.
 */
export class GroundChunk extends Node {
  private canvas: HTMLCanvasElement | null = null;
  private texture: Texture | null = null;
  private readonly picture = this.addChild(new Sprite({ texture: Texture.WHITE, tint: seaColour }));
  private next = 0;
  private readonly missing = new Set<number>();

  constructor(
    /** x, y and gid of each tile, in drawing order. */
    private readonly tiles: readonly number[],
    x: number,
    y: number,
  ) {
    super();
    this.position.set(x, y);
    this.picture.setSize(chunkSize);
  }

  lacks(gid: number): boolean {
    return this.missing.has(gid);
  }

  restart() {
    this.next = 0;
    this.missing.clear();
  }

  /** Paints until `isLate`. True when all is done; a tile whose picture is still loading is waited for. */
  paint(texCtrl: TileTextureCtrl, isLate: () => boolean): boolean {
    const context = this.open();
    if (!context) return true; // no page: nothing is drawn
    const { tiles } = this;
    for (; this.next < tiles.length; this.next += 3) {
      if (this.next % 12 === 9 && isLate()) return false;
      const gid = tiles[this.next + 2];
      const texture = texCtrl.getTexture(gid);
      if (texture) drawTexture(context, texture, tiles[this.next], tiles[this.next + 1]);
      else if (texCtrl.isLoading(gid)) return false;
      else this.missing.add(gid);
    }
    this.finish(context);
    return true;
  }

  private open(): CanvasRenderingContext2D | null {
    if (!this.canvas) {
      this.canvas = spares.pop() ?? (DOMAdapter.get().createCanvas(size, size) as HTMLCanvasElement);
      this.next = 0;
    }
    const context = this.canvas.getContext('2d');
    if (!this.next) context?.clearRect(0, 0, size, size);
    return context;
  }

  private finish(context: CanvasRenderingContext2D) {
    const { canvas } = context;
    if (this.missing.size) floodBehind(context);
    context.drawImage(canvas, chunkSize - seam, 0, seam, chunkSize, chunkSize, 0, seam, chunkSize);
    context.drawImage(canvas, 0, chunkSize - seam, size, seam, 0, chunkSize, size, seam);
    if (this.texture) return void this.texture.source.update();
    this.texture = new Texture({ source: new CanvasSource({ resource: canvas as HTMLCanvasElement }) });
    this.picture.texture = this.texture;
    this.picture.tint = 0xffffff;
    this.picture.scale.set(1);
  }

  protected override onDestroy() {
    this.texture?.destroy(true);
    if (this.canvas && spares.length < mostSpares) spares.push(this.canvas);
    this.canvas = null;
  }
}

/** Where no ground could be had lies the sea, until it comes: nobody is to walk over darkness. */
function floodBehind(context: CanvasRenderingContext2D) {
  context.globalCompositeOperation = 'destination-over';
  context.fillStyle = `#${seaColour.toString(16)}`;
  context.fillRect(0, 0, size, size);
  context.globalCompositeOperation = 'source-over';
}

function drawTexture(context: CanvasRenderingContext2D, texture: Texture, x: number, y: number) {
  const { source, frame, trim } = texture;
  const pixels = pixelsOf(texture);
  if (!pixels) return;
  const { image, left, top } = pixels;
  const { width, height } = frame;
  const scale = source.resolution;
  const [toX, toY] = [x + (trim?.x ?? 0), y + (trim?.y ?? 0)];
  context.drawImage(image, left, top, width * scale, height * scale, toX, toY, width, height);
}
