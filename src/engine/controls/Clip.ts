import { Graphics, GraphicsContext } from 'pixi.js';
import type { Node } from '../Node';

let square: GraphicsContext | null = null;

/** Hides what lies outside a node's own rectangle, with either renderer. All share one drawing. */
export class Clip {
  private readonly shape: Graphics;

  constructor(private readonly node: Node) {
    square ??= new GraphicsContext().rect(0, 0, 1, 1).fill('#fff');
    this.shape = new Graphics(square);
    node.addChildAt(this.shape, 0);
    node.mask = this.shape;
    this.fit();
  }

  /** To be called when the node's size has changed. */
  fit() {
    this.shape.scale.set(this.node.width, this.node.height);
  }

  remove() {
    this.node.mask = null;
    this.shape.destroy();
  }
}
