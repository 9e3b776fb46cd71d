import { CanvasSource, DOMAdapter } from 'pixi.js';
import { FreeRoom } from '../load/FreeRoom';

/** A canvas for texts, and what the renderer draws them from. */
export class TextPage extends FreeRoom {
  readonly source: CanvasSource;
  readonly context: CanvasRenderingContext2D;

  constructor(width: number, height: number) {
    super(width, height);
    const canvas = DOMAdapter.get().createCanvas(width, height);
    this.source = new CanvasSource({ resource: canvas, resolution: 1 });
    this.context = canvas.getContext('2d') as CanvasRenderingContext2D;
  }
}
