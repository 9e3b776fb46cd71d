import { TilingSprite } from 'pixi.js';
import { Node } from '#engine/Node';
import type { TileTextureCtrl } from './TileTextureCtrl';

/**
 * The sea goes on where the world ends: a window can be larger than all maps together. Drawn under them, and only while
 * something beyond them is in view.
 */
export class Horizon extends Node {
  private picture: TilingSprite | null = null;
  private readonly view = { x: 0, y: 0, width: 0, height: 0 };

  constructor(
    private readonly texCtrl: TileTextureCtrl,
    private readonly gid: number,
    private readonly world: { width: number; height: number },
  ) {
    super();
    this.zOrder = -1;
  }

  /** The window, in the pixels of the world. */
  look(x: number, y: number, width: number, height: number) {
    Object.assign(this.view, { x, y, width, height });
    this.draw();
  }

  /** The picture has come. */
  refresh(gid: number) {
    if (gid === this.gid) this.draw();
  }

  private draw() {
    const { x, y, width, height } = this.view;
    const isBeyond = x < 0 || y < 0 || x + width > this.world.width || y + height > this.world.height;
    const texture = isBeyond ? this.texCtrl.getTexture(this.gid) : null;
    this.visible = !!texture;
    if (!texture) return;
    this.picture ??= this.addChild(new TilingSprite({ texture }));
    this.picture.position.set(x, y);
    this.picture.setSize(width, height);
    this.picture.tilePosition.set(-x, -y);
  }
}
