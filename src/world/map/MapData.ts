/*
 * Turns a tile map's file into tables that can be asked about cells and gids. `loadJson` fetches
 * the file and hands it to `initData`, which measures the map, unpacks the layers, waits for
 * tilesets kept in files of their own and then enters each tile under its gid. A question about a
 * cell goes from column and row to an index, from there to the gid in a named layer, and on to the
 * properties of that gid's tile. Answers are therefore complete once loading has finished, and
 * tiles are gone after `destroy`.
 */
import { loader } from '#engine/load/Loader';
import { ListDict } from '#frame/containers/ListDict';
import { SysLog } from '#frame/log/loggers';
import { PathUtil } from '#frame/tables/PathUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { MapUtil } from './MapUtil';
import { ELayerName, type ETileProperty, Orientation, TiledLayerType } from './mapEnums';
import { surroundings } from './surroundings';
import { Tile } from './Tile';
import type { TiledLayer, TiledMapFile, TiledTile, TiledTileSetSource } from './TiledFile';
import { TileSet } from './TileSet';

/**
 * Carries a column and row in some methods and pixels in others; the method that takes or returns
 * it decides.
 */
export interface Point {
  x: number;
  y: number;
}

/**
 * Fits both the plain array that a file may hold and the Uint32Array of an unpacked layer.
 */
type Gids = ArrayLike<number>;

/** Nobody could fetch its file. The next try may succeed. */
export class MissingMap extends Error {}

/**
 * One tile map: its layers, its tiles by gid, and what each cell says. Cells are counted from 0; points are pixels from
 * the map's own corner.
 */
export class MapData {
  orientation = Orientation.orthogonal;
  /** In pixels. */
  width = 0;
  height = 0;
  tileWidth = 32;
  tileHeight = 32;
  numColumnsTile = 0;
  numRowsTile = 0;
  mapName = '';
  layers: TiledLayer[] = [];
  /** The scene that stands on this map; regions are locked by scene. */
  sceneId = 0;

  private folder = '';
  private segments: string[] = [];
  private readonly tileSets = new Map<number, TileSet>();
  private readonly tiles = new Map<number, Tile>();
  /**
   * Null until first asked for, then kept. Asking before the tiles are entered would fix an empty
   * list for good.
   */
  private monsters: ListDict<string, Point> | null = null;
  private npcs: ListDict<string, Point> | null = null;

  // ---- loading

  /** Fails when the file is missing or damaged, and says why. */
  async loadJson(name: string): Promise<void> {
    this.mapName = name;
    const path = PathUtil.getMapPath(name);
    // `res/map/isle.json` gives `res/map`. Without a slash lastIndexOf is -1, which slice would
    // read as all but the last letter, hence the 0.
    this.folder = path.slice(0, Math.max(0, path.lastIndexOf('/')));
    this.segments = this.folder ? this.folder.split('/') : [];
    const file = await loader.load<TiledMapFile>(path);
    if (!file) {
      SysLog.error(`加载不到地图json：${path}`);
      throw new MissingMap(`The map ${path} cannot be loaded`);
    }
    await this.initData(file);
  }

  async initData(file: TiledMapFile): Promise<void> {
    if (!(file.orientation in Orientation)) throw new Error(`Unsupported map orientation: ${file.orientation}`);
    this.orientation = Orientation[file.orientation as keyof typeof Orientation];
    this.numColumnsTile = file.width;
    this.numRowsTile = file.height;
    this.tileWidth = file.tilewidth;
    this.tileHeight = file.tileheight;
    this.measure();
    this.layers = file.layers ?? [];
    // Stands before the tilesets are fetched, so a layer that cannot be read fails the map without
    // waiting for them.
    for (const layer of this.layers) this.readLayer(layer);
    const entries = file.tilesets ?? [];
    // Promise.all keeps the order of the entries whichever file arrives first, so the index below
    // pairs each source with its own firstgid.
    const sources = await Promise.all(entries.map(entry => ('source' in entry ? this.loadTileSet(entry) : entry)));
    for (const [index, { firstgid }] of entries.entries()) this.addTileSet(firstgid, sources[index]);
  }

  private measure() {
    const { numColumnsTile: columns, numRowsTile: rows, tileWidth, tileHeight } = this;
    const isOrthogonal = this.orientation === Orientation.orthogonal;
    // In a diamond map each column and each row adds half a tile: 40 by 30 cells of 32 pixels come
    // to 70 * 32 / 2 = 1120.
    this.width = isOrthogonal ? columns * tileWidth : ((columns + rows) * tileWidth) / 2;
    this.height = isOrthogonal ? rows * tileHeight : ((columns + rows) * tileHeight) / 2;
    // Written as a negation so that NaN, which a missing number in the file leads to, is refused
    // like 0.
    if (!(this.width > 0 && this.height > 0)) throw new Error(`The map ${this.mapName} has no size`);
  }

  private readLayer(layer: TiledLayer) {
    if (layer.type === TiledLayerType.Object || layer.type === TiledLayerType.Image) return;
    if (layer.type !== TiledLayerType.Tile) throw new Error(`Unsupported layer type: ${layer.type}`);
    // Gids that come as an array need no unpacking.
    if (typeof layer.data !== 'string') return;
    if (layer.compression !== 'zlib') throw new Error(`Unsupported packing of layer: ${layer.name}`);
    // Four bytes for each cell, so 40 by 30 cells must give 4800. The result replaces the text in
    // the file object itself; reading that same object again stops at the check for a string.
    layer.data = MapUtil.restoreLayerData(layer.data, this.numColumnsTile * this.numRowsTile * 4);
  }

  private addTileSet(firstgid: number, source: object) {
    // The firstgid is assigned last and comes from the map's entry, since the same outside tileset
    // can start at another number in another map.
    const tileSet = Object.assign(ObjPool.it.getObj(TileSet), source, { firstgid });
    this.tileSets.set(tileSet.firstgid, tileSet);
    this.addTiles(tileSet);
  }

  private async loadTileSet({ source }: TiledTileSetSource) {
    const path = this.getImagePath(source);
    const file = await loader.load<object>(path);
    if (!file) SysLog.error(`加载不到外部json：${path}`);
    // An empty object stands for a tileset that could not be fetched, so the rest of the map still
    // opens.
    return file ?? {};
  }

  private addTiles(tileSet: TileSet) {
    const { tiles, image = '', tilecount = 0, name } = tileSet;
    // Tiles come as a list that names its ids, as an object keyed by id, or not at all. In the
    // last case ids 0 up to `tilecount` are made, all with the tileset's one image.
    if (Array.isArray(tiles)) for (const each of tiles) this.addTile(tileSet, each.id!, each, each.image);
    else if (tiles) for (const [id, each] of Object.entries(tiles)) this.addTile(tileSet, Number(id), each, each.image);
    else
      for (let id = 0; id < tilecount; id++) {
        const tile = this.addTile(tileSet, id, {}, image);
        // Here the id itself is the meaning of the cell: with firstgid 100, gid 102 says 2.
        if (name === 'moveValue') tile.property = id;
      }
  }

  private addTile(tileSet: TileSet, id: number, source: TiledTile, image = ''): Tile {
    const tile = Object.assign(ObjPool.it.getObj(Tile), source);
    tile.tId = tileSet.firstgid;
    tile.gId = tileSet.firstgid + id;
    // Overwrites nothing of the source: `image` stays as the file wrote it, and the path seen from
    // the game's root goes here. No image leaves it empty.
    tile.imagePath = image && this.getImagePath(image);
    tile.offSetX = tileSet.tileOffsetX + tileSet.getProp('offsetX', 0) + tile.getProp('offsetX', 0);
    tile.offSetY = tileSet.tileOffsetY + tileSet.getProp('offsetY', 0) + tile.getProp('offsetY', 0);
    this.tiles.set(tile.gId, tile);
    return tile;
  }

  getImagePath(relative: string): string {
    return MapUtil.mergeResPath(this.folder, this.segments, relative);
  }

  // ---- what cells say

  /** The gids of the first layer of that name. */
  getLayerData(name: string): Gids {
    // An unknown layer, or one without data, reads as empty, so callers can loop over it or index
    // it without a check.
    return (this.layers.find(layer => layer.name === name)?.data as Gids | undefined) ?? [];
  }

  getTileSet(firstgid: number): TileSet | undefined {
    return this.tileSets.get(firstgid);
  }

  getTile(gid: number): Tile | undefined {
    return this.tiles.get(gid);
  }

  getBarrierProperty(gid: number): ETileProperty | undefined {
    return this.tiles.get(gid)?.property;
  }

  getArenaProperty(gid: number): ETileProperty | undefined {
    return this.tiles.get(gid)?.property;
  }

  /** The region of a cell, by its index or its column and row; 0 if it has none. */
  getRegionId(index = -1, col = -1, row = -1): number {
    // A cell outside the map has index -1, which reads undefined from the layer and so counts as
    // no region.
    const gid = this.getLayerData(ELayerName.region)[index < 0 ? this.getIndex(col, row) : index];
    return gid ? Number(this.getTile(gid)?.getProp('refId', 0) ?? 0) : 0;
  }

  isRegionUnlock(index = -1, col = -1, row = -1): boolean {
    const region = this.getRegionId(index, col, row);
    // Cells without a region are open without asking; a locked region is locked for this map's
    // scene.
    return !region || surroundings.isRegionUnlock(region, this.sceneId);
  }

  /** -1 outside the map. */
  getIndex(col: number, row: number): number {
    // Rows follow one another: with 40 columns, column 4 of row 2 is 2 * 40 + 4 = 84. `getTilePos`
    // is the way back.
    return this.checkOutSide({ x: col, y: row }) ? row * this.numColumnsTile + col : -1;
  }

  getTilePos(index: number, out: Point = { x: 0, y: 0 }): Point {
    out.x = index % this.numColumnsTile;
    out.y = Math.trunc(index / this.numColumnsTile);
    return out;
  }

  /** Whether a cell lies inside the map. */
  checkOutSide({ x, y }: Point): boolean {
    return x >= 0 && y >= 0 && x < this.numColumnsTile && y < this.numRowsTile;
  }

  // ---- cells and pixels

  getTilePositionByMapPos(x: number, y: number): Point {
    const down = y / this.tileHeight;
    if (this.orientation === Orientation.orthogonal) return { x: Math.floor(x / this.tileWidth), y: Math.floor(down) };
    const across = (x - this.width / 2) / this.tileWidth;
    // One column further lies half a tile to the right and half a tile down. Both shares grow by
    // 0.5, so their sum rises by 1 while their difference stays.
    return { x: Math.floor(across + down), y: Math.floor(down - across) };
  }

  /** A cell's corner, or its middle; only maps seen from above have it. */
  getMapPositionByTilePos(col: number, row: number, centre = false, out: Point = { x: 0, y: 0 }): Point {
    // The point comes back untouched for a diamond map: the caller's own `out`, or 0, 0.
    if (this.orientation !== Orientation.orthogonal) return out;
    const shift = centre ? 0.5 : 0;
    out.x = (col + shift) * this.tileWidth;
    out.y = (row + shift) * this.tileHeight;
    return out;
  }

  // ---- marks

  /** Where monsters appear, by the number on the mark. */
  get monsterPosMap(): ListDict<string, Point> {
    return (this.monsters ??= this.findMarks(ELayerName.monster));
  }

  get npcPosMap(): ListDict<string, Point> {
    return (this.npcs ??= this.findMarks(ELayerName.npc));
  }

  private findMarks(layer: string): ListDict<string, Point> {
    const marks = new ListDict<string, Point>();
    const gids = this.getLayerData(layer);
    for (let index = 0; index < gids.length; index++) {
      const refId = gids[index] ? this.getTile(gids[index])?.getProp<string | number>('refId', '') : '';
      if (!refId) continue;
      const { x, y } = this.getTilePos(index);
      // A later mark with the same number replaces the earlier place. No `out` is passed, so every
      // mark gets a point of its own.
      marks.set(String(refId), this.getMapPositionByTilePos(x, y));
    }
    return marks;
  }

  destroy() {
    // The records came from the pool and go back to it. Clearing the tables keeps this map from
    // reaching records that another one may fill next.
    for (const record of [...this.tiles.values(), ...this.tileSets.values()]) record.recycleSelf();
    this.tiles.clear();
    this.tileSets.clear();
  }
}
