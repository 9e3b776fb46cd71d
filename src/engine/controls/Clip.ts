import { Graphics, GraphicsContext } from 'pixi.js';

let square: GraphicsContext | null = null;

/** For no size at all: a canvas refuses to clip by it, and would show everything. */
const nothing = 1e-3;

/** A rectangle to be used as a mask, which both renderers can do. All share one drawing, so a change of size is cheap. */
export class Clip extends Graphics {
  constructor() {
    square ??= new GraphicsContext().rect(0, 0, 1, 1).fill('#fff');
    super(square);
  }

  fit(width: number, height: number) {
    this.scale.set(width || nothing, height || nothing);
  }
}
