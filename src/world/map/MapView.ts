import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { iosNative } from '#frame/settings/ClientConst';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { type MapData, MissingMap, type Point } from './MapData';
import { MapModel } from './MapModel';
import { ELayerName, Orientation, TiledLayerType } from './mapEnums';
import type { GridSprite } from './render/GridSprite';
import { Ground } from './render/Ground';
import { Horizon } from './render/Horizon';
import { MapLayer } from './render/MapLayer';
import type { ObjectSprite } from './render/ObjectSprite';
import { TiledIsometricRender } from './render/TiledIsometricRender';
import { TiledOrthogonalRender } from './render/TiledOrthogonalRender';
import type { Padding, TiledRender } from './render/TiledRender';
import { TileTextureCtrl } from './render/TileTextureCtrl';
import { type MapWindow, surroundings } from './surroundings';
import type { TiledLayer } from './TiledFile';

/** Most cells have no sprite of their own. */
const empty: GridSprite[] = [];
/** Things are looked through again when the window has moved so far. */
const step = 64;

/**
 * One map in the window. World points count from the corner of the whole scene group, map points from that of this map,
 * whose place in the world is that of `mapRoot`.
 */
export class MapView {
  readonly mapRoot = new Node();
  /** The things that the scene makes use of, such as trees to fell. */
  objSprites: ObjectSprite[] = [];
  readonly paddingRect: Padding = { left: 0, top: 0, right: 0, bottom: 0 };
  mapData!: MapData;
  texCtrl!: TileTextureCtrl;

  private renderer: TiledRender | null = null;
  private layers: MapLayer[] = [];
  private ground: Ground | null = null;
  private horizon: Horizon | null = null;
  /** By cell: its sprites in layer order, from when it was first shown. */
  private cells: GridSprite[][] = [];
  private window: MapWindow | null = null;
  /** What was drawn last, and for what things were placed last, in the map's own pixels. */
  private view = { x: -1, y: -1, width: 0, height: 0 };
  private placed = this.view;
  private skips = false;
  private readonly mapPoint: Point = { x: 0, y: 0 };

  /** Null when the map is missing or damaged: the player is told, and whoever asked finds another way. */
  static async open(name: string, window?: MapWindow): Promise<MapView | null> {
    try {
      const mapData = await MapModel.it.getMapData(name);
      const view = new MapView();
      view.init(mapData, window);
      return view;
    } catch (error) {
      SysLog.error(`地图无法打开: ${name}`, error);
      UIUtil.showTips(error instanceof MissingMap ? Lang.w3 : Lang.z6, false);
      return null;
    }
  }

  /** The window of the world is taken if none is given. */
  init(mapData: MapData, window: MapWindow | null = surroundings.mapWindow()) {
    this.mapData = mapData;
    this.texCtrl = new TileTextureCtrl(mapData);
    const isIsometric = mapData.orientation === Orientation.isometric;
    this.renderer = isIsometric ? new TiledIsometricRender(this) : new TiledOrthogonalRender(this);
    this.window = window;
    const side = ScreenAdapter.foldPad ? 768 : 512;
    this.setPaddingRect(side, 768, side, 768);
    this.initMap();
  }

  initMap() {
    const { mapData, mapRoot } = this;
    this.cells = new Array(mapData.numRowsTile * mapData.numColumnsTile);
    const drawn = mapData.layers.filter(layer => this.isLayerShow(layer));
    const ground = drawn.filter(layer => this.isGround(layer));
    if (ground.length) {
      this.ground = mapRoot.addChild(new Ground(mapData, this.texCtrl, ground));
      AppFacade.dsp.on(NotifyName.MapTileLoaded, this.ground, this.ground.refresh);
    }
    for (const layer of drawn) {
      const node = new MapLayer();
      node.init(this, layer);
      node.hasCells = layer.type === TiledLayerType.Tile && !ground.includes(layer);
      this.layers.push(node);
      if (!node.isObjects) mapRoot.addChild(node);
    }
  }

  isLayerShow({ name, visible }: TiledLayer): boolean {
    switch (name) {
      case ELayerName.bg:
      case ELayerName.building:
      case ELayerName.cloud:
        return true;
      case ELayerName.barrier:
      case ELayerName.area:
      case ELayerName.region:
        return false;
      case ELayerName.monster:
      case ELayerName.npc:
        return surroundings.showNpcMonsterLayer();
      default:
        return visible === true;
    }
  }

  /** Cells that stay as they are for good are painted together; those of the named layers can be hidden one by one. */
  private isGround({ name, type, opacity = 1 }: TiledLayer): boolean {
    if (type !== TiledLayerType.Tile || opacity < 1 || this.mapData.orientation !== Orientation.orthogonal)
      return false;
    return name === ELayerName.bg || !(name in ELayerName);
  }

  getLayerByName(name: string): MapLayer | undefined {
    return this.layers.find(layer => layer.layerName === name);
  }

  get zOrder(): number {
    return this.mapRoot.zOrder;
  }

  setPaddingRect(left: number, top: number, right: number, bottom: number) {
    Object.assign(this.paddingRect, { left, top, right, bottom });
  }

  /** Of the layers that are painted together. */
  get groundPictures(): string[] {
    return this.ground?.pictures ?? [];
  }

  // ---- places

  worldPosInMap(x: number, y: number): boolean {
    const { mapRoot } = this;
    const [left, top] = [x - mapRoot.x, y - mapRoot.y];
    return left >= 0 && top >= 0 && left <= mapRoot.width && top <= mapRoot.height;
  }

  /** Null outside the map. The point is overwritten by the next call unless a fresh one is asked for. */
  worldPos2mapPos(x: number, y: number, fresh = false): Point | null {
    if (!this.worldPosInMap(x, y)) return null;
    const point = fresh ? { x: 0, y: 0 } : this.mapPoint;
    point.x = x - this.mapRoot.x;
    point.y = y - this.mapRoot.y;
    return point;
  }

  mapPos2worldPos(x: number, y: number, out: Point = { x: 0, y: 0 }): Point {
    out.x = this.mapRoot.x + x;
    out.y = this.mapRoot.y + y;
    return out;
  }

  // ---- the window moves

  worldCenterXyChange(x: number, y: number) {
    this.moveCenter(x - this.mapRoot.x, y - this.mapRoot.y);
  }

  moveCenter(x: number, y: number) {
    const { width = 0, height = 0 } = this.window ?? {};
    this.moveViewPort(x - width / 2, y - height / 2);
  }

  /** The window may have changed its size as well: the phone was turned, or the squad travels. */
  moveViewPort(x: number, y: number) {
    if (iosNative) {
      this.skips = !this.skips;
      if (!this.skips) return;
    }
    const { width = 0, height = 0 } = this.window ?? {};
    const { view, placed, mapRoot } = this;
    if (x === view.x && y === view.y && width === view.width && height === view.height) return;
    this.view = { x, y, width, height };
    this.renderer?.draw(x, y, width, height);
    this.ground?.look(x, y, width, height);
    this.horizon?.look(mapRoot.x + x, mapRoot.y + y, width, height);
    const change = Math.abs(x - placed.x) + Math.abs(y - placed.y) + Math.abs(width - placed.width);
    if (change >= step) this.placeThings();
  }

  private placeThings() {
    const { mapRoot, view } = this;
    this.placed = view;
    const window = { ...view, x: mapRoot.x + view.x, y: mapRoot.y + view.y };
    for (const layer of this.layers) if (layer.isObjects) layer.placeThings(window);
  }

  /** Lets the ground of this map go on around the world. */
  surround(world: Node) {
    const gid = Array.from(this.mapData.getLayerData(ELayerName.bg)).find(each => each) ?? 0;
    if (this.horizon || !this.mapData.getTile(gid)) return;
    const { width, height } = world;
    this.horizon = world.addChild(new Horizon(this.texCtrl, gid, { width, height }));
    AppFacade.dsp.on(NotifyName.MapTileLoaded, this.horizon, this.horizon.refresh);
  }

  showGrid(col: number, row: number) {
    const index = this.mapData.getIndex(col, row);
    if (index < 0 || !this.cells.length) return;
    const sprites = this.cells[index];
    if (!sprites) this.cells[index] = this.makeCell(col, row);
    // The layers of a cell come back one frame after another.
    else for (const [frames, sprite] of sprites.entries()) clock.frameOnce(frames, sprite, sprite.show);
  }

  private makeCell(col: number, row: number): GridSprite[] {
    let sprites = empty;
    for (const layer of this.layers) {
      if (!layer.hasCells) continue;
      const sprite = layer.getDrawSprite(col, row, layer.layerName);
      if (!sprite) continue;
      layer.addChild(sprite);
      if (sprites === empty) sprites = [];
      sprites.push(sprite);
      sprite.show();
    }
    return sprites;
  }

  hideGrid(col: number, row: number) {
    const sprites = this.cells[this.mapData.getIndex(col, row)];
    if (sprites) for (const sprite of sprites) sprite.hide();
  }

  // ---- things

  /** Once for each scene that is built on this map. */
  createObjSprites(): ObjectSprite[] {
    for (const layer of this.layers) if (layer.isObjects) layer.initObjLayer();
    this.placeThings();
    return this.objSprites;
  }

  destroy() {
    this.renderer?.clear();
    this.renderer = null;
    this.texCtrl.clean();
    if (this.ground) AppFacade.dsp.offCaller(this.ground);
    if (this.horizon) AppFacade.dsp.offCaller(this.horizon);
    this.horizon?.destroy();
    for (const layer of this.layers) {
      layer.clearAll();
      layer.destroy(); // the fog may hang elsewhere
    }
    this.layers = [];
    this.cells = [];
    for (const sprite of this.objSprites.splice(0)) sprite.destroy();
    this.mapRoot.destroy();
  }
}
