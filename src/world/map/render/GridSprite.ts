import { Sprite, type Texture } from 'pixi.js';
import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { ObjPool } from '#frame/util/ObjPool';
import { Orientation } from '../mapEnums';
import type { MapLayer } from './MapLayer';

/** One cell of a layer that is drawn cell by cell, such as the fog. Destroying it puts it back into its pool. */
export class GridSprite extends Node {
  mapLayer: MapLayer | null = null;
  gridX = 0;
  gridY = 0;
  idx = 0;
  gId = 0;
  /** Never to be shown again. */
  noShow = false;
  private picture: Sprite | null = null;

  /** It stays hidden until `show`. */
  init(layer: MapLayer, gridX: number, gridY: number, idx: number, gId: number) {
    Object.assign(this, { mapLayer: layer, gridX, gridY, idx, gId, noShow: false, visible: false });
  }

  /** Does nothing while the picture loads; the layer draws again when it is there. */
  draw() {
    const view = this.mapLayer?.mapView;
    const texture = view?.texCtrl.getTexture(this.gId);
    if (!view || !texture) return;
    this.picture ??= this.addChild(new Sprite());
    this.picture.texture = texture;
    const { offSetX, offSetY } = view.mapData.getTile(this.gId)!;
    this.picture.position.set(offSetX, this.shiftOf(texture, offSetY));
  }

  private shiftOf(texture: Texture, offset: number): number {
    const { orientation, tileHeight } = this.mapLayer!.mapView.mapData;
    if (orientation === Orientation.orthogonal) return offset;
    return (offset ? 2 * tileHeight + offset - texture.height : 0) - tileHeight;
  }

  show() {
    if (this.noShow || this.visible) return;
    this.visible = true;
    this.draw();
  }

  hide() {
    clock.clear(this, this.show);
    if (!this.noShow) this.visible = false;
  }

  clearAll() {
    clock.clearAll(this);
    this.picture?.destroy();
    this.picture = null;
    this.mapLayer = null;
    this.noShow = false;
    this.visible = true;
    this.zOrder = 0;
    this.position.set(0, 0);
  }

  recover() {
    this.removeSelf();
    this.clearAll();
    ObjPool.it.recycleObj(this);
  }

  override destroy() {
    this.recover();
  }
}
