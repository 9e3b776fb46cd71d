import { PictureNode } from '#engine/PictureNode';
import { ETiledFlip } from '../mapEnums';
import type { TiledObject } from '../TiledFile';
import type { MapLayer } from './MapLayer';

/** From this bit on a gid tells how the thing is turned. */
export const flipUnit = 2 ** 30;

/** A thing that stands on the map: its place is the middle of its foot, and it is drawn by it. */
export class ObjectSprite extends PictureNode {
  /** The kind of scene object that it shows; '' for decoration. */
  refId: number | string = '';

  constructor(
    readonly mapLayer: MapLayer,
    /** As the map's file has it, with the flip in its top bits. */
    readonly gid: number,
    { width, height, rotation = 0 }: TiledObject,
  ) {
    super();
    this.size(width, height);
    this.pivot.set(width / 2, height);
    this.angle = rotation;
    const flip = this.getFlipType();
    if (flip & ETiledFlip.Horizontal) this.scaleX = -1;
    if (flip & ETiledFlip.Vertical) this.scaleY = -1;
  }

  getFlipType(): ETiledFlip {
    return this.gid > flipUnit ? Math.trunc(this.gid / flipUnit) : ETiledFlip.None;
  }

  get realGId(): number {
    return this.gid - flipUnit * this.getFlipType();
  }

  show(): number {
    this.draw(this.realGId);
    return this.realGId;
  }

  /** Nothing until the picture has come. */
  draw(gid: number) {
    const texture = this.mapLayer.mapView.texCtrl.getTexture(gid);
    if (texture) this.drawTexture(texture, this.width, this.height);
  }
}
