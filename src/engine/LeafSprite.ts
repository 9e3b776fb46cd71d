import { type Container, Sprite } from 'pixi.js';

type Collecting = Parameters<Container['collectRenderables']>;

/**
 * A picture without children, masks and filters, of which figures and numbers have hundreds. Pixi's general way through
 * the tree would cost more than the drawing.
 */
export class LeafSprite extends Sprite {
  override collectRenderables(...[instructions, { renderPipes }]: Collecting) {
    if (this.globalDisplayStatus < 7) return; // hidden, here or above
    renderPipes.blendMode.setBlendMode(this, this.groupBlendMode, instructions);
    renderPipes.sprite.addRenderable(this, instructions);
    this.didViewUpdate = false;
  }
}
