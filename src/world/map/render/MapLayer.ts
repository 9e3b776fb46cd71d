import { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { Dictionary } from '#frame/containers/Dictionary';
import { NotifyName } from '#frame/names/NotifyName';
import { ObjPool } from '#frame/util/ObjPool';
import type { MapView } from '../MapView';
import { ELayerName, Orientation, TiledLayerType } from '../mapEnums';
import { surroundings } from '../surroundings';
import type { TiledLayer } from '../TiledFile';
import { GridSprite } from './GridSprite';
import { ObjectSprite } from './ObjectSprite';

/** Decoration is shown and hidden by the scene's tick, a tenth at a time. */
const chunkCount = 10;
/** How far from the window things come and go, in pixels. */
const nearness = 160;

/** A drawn layer of a map view: its cells or its things. */
export class MapLayer extends Node {
  layerName = '';
  layerType = '';
  mapView!: MapView;
  /** Whether its cells have sprites of their own. */
  hasCells = false;
  /** The sprites that show a gid. */
  readonly dictGrid = new Dictionary<(GridSprite | ObjectSprite)[]>();
  /** Decoration in up to ten parts. */
  noneDataObjChunk: ObjectSprite[][] = [];
  private layer!: TiledLayer;
  /** Where decoration stands. */
  private ground: Node | null = null;

  init(view: MapView, layer: TiledLayer) {
    this.mapView = view;
    this.layer = layer;
    this.name = this.layerName = layer.name;
    this.layerType = layer.type;
    this.alpha = layer.opacity ?? 1;
    AppFacade.dsp.on(NotifyName.MapTileLoaded, this, this.onLoad);
  }

  // ---- cells

  /** A new sprite for a cell, or null when nothing is to be seen there. */
  getDrawSprite(col: number, row: number, layerName: string): GridSprite | null {
    const { mapData } = this.mapView;
    const index = mapData.getIndex(col, row);
    const gid = (this.layer.data as ArrayLike<number> | undefined)?.[index] ?? 0;
    if (!gid || (layerName === ELayerName.cloud && !this.isFoggy(col, row))) return null;
    const sprite = ObjPool.it.getObj(GridSprite);
    sprite.init(this, col, row, index, gid);
    const { tileWidth, tileHeight, width, orientation } = mapData;
    if (orientation === Orientation.orthogonal) sprite.position.set(col * tileWidth, row * tileHeight);
    else sprite.position.set((width - (row - col + 1) * tileWidth) / 2, ((row + col) * tileHeight) / 2);
    sprite.zOrder = sprite.y;
    this.dictGrid.set2Arr(gid, sprite);
    return sprite;
  }

  /** A picture of fog covers the region up and to the right of its cell. */
  private isFoggy(col: number, row: number): boolean {
    const { mapData } = this.mapView;
    const index = mapData.getIndex(col + 2, row - 2);
    return index >= 0 && !mapData.isRegionUnlock(index);
  }

  // ---- things

  /** Makes the things of an object layer. Those with a `refId` are left to the scene, the others stand at once. */
  initObjLayer() {
    const { mapData, mapRoot, objSprites } = this.mapView;
    const decoration: ObjectSprite[] = [];
    for (const object of this.layer.objects ?? []) {
      if (object.visible === false || !object.gid) continue;
      const sprite = new ObjectSprite(this, object.gid, object);
      sprite.position.set(mapRoot.x + object.x + object.width / 2, mapRoot.y + object.y);
      sprite.zOrder = sprite.y;
      const gid = sprite.show();
      sprite.refId = mapData.getTile(gid)?.getProp<number | string>('refId', '') ?? '';
      this.dictGrid.set2Arr(gid, sprite);
      if (sprite.refId) objSprites.push(sprite);
      else decoration.push(sprite);
    }
    this.ground = surroundings.objLayer();
    const size = Math.ceil(decoration.length / chunkCount);
    for (let start = 0; start < decoration.length; start += size)
      this.noneDataObjChunk.push(decoration.slice(start, start + size));
  }

  /** Keeps decoration among the figures only while it is near the window, in world pixels. */
  placeThings({ x, y, width, height }: { x: number; y: number; width: number; height: number }) {
    for (const part of this.noneDataObjChunk)
      for (const thing of part) {
        if (thing.destroyed) continue;
        const reach = thing.width / 2 + nearness;
        const isNear =
          thing.x > x - reach &&
          thing.x < x + width + reach &&
          thing.y > y - nearness &&
          thing.y < y + height + thing.height + nearness;
        if (!isNear) thing.removeSelf();
        else if (!thing.parent) {
          thing.visible = true; // it may have been hidden when it was far away
          this.ground?.addChild(thing);
        }
      }
  }

  // ---- both

  onLoad(gid: number) {
    const sprites = this.dictGrid.get(gid);
    if (sprites) for (const sprite of sprites) if (!sprite.destroyed) sprite.draw(gid);
  }

  get isObjects(): boolean {
    return this.layerType === TiledLayerType.Object;
  }

  clearAll() {
    AppFacade.dsp.offCaller(this);
    for (const sprite of this.noneDataObjChunk.flat()) sprite.destroy();
    this.noneDataObjChunk = [];
    this.ground = null;
    this.dictGrid.clear();
    if (!this.parent) this.destroy();
  }
}
