import { Rectangle, Texture } from 'pixi.js';
import { clock } from '#engine/clock';
import { loader } from '#engine/load/Loader';
import { pictures } from '#engine/load/pictures';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import type { MapData } from '../MapData';
import type { TileSet } from '../TileSet';

/** In ms; the loader itself tries no sooner. */
const retryAfter = 6000;

/**
 * The pictures of one map's tiles. Each image is loaded once, when one of its tiles is first asked for; "MapTileLoaded"
 * tells the gids that have become ready.
 */
export class TileTextureCtrl {
  private readonly textures = new Map<number, Texture>();
  /** Those that were cut here and end here; the others are the loader's. */
  private readonly pieces: Texture[] = [];
  /** The gids that wait for each path. */
  private readonly waiting = new Map<string, number[]>();
  /** The same for images that could not be had. */
  private readonly missing = new Map<string, number[]>();

  constructor(private mapData: MapData | null) {}

  /** Null while it loads, and when it cannot be had. */
  getTexture(gid: number): Texture | null {
    const known = this.textures.get(gid);
    if (known) return known;
    const path = this.mapData?.getTile(gid)?.imagePath;
    if (!path || this.missing.has(path)) return null;
    const others = this.waiting.get(path);
    if (!others) void this.load(path, [gid]);
    else if (!others.includes(gid)) others.push(gid);
    return this.textures.get(gid) ?? null;
  }

  /** Whether asking again later may help. */
  isLoading(gid: number): boolean {
    return this.waiting.has(this.mapData?.getTile(gid)?.imagePath ?? '');
  }

  private async load(path: string, gids: number[]) {
    this.waiting.set(path, gids);
    const present = pictures.take(path, this);
    const image = present ?? (await pictures.request(path, this, 0));
    const { mapData } = this;
    if (!mapData) return;
    this.waiting.delete(path);
    if (!image) return this.tryLater(path, gids);
    const tileSet = mapData.getTileSet(mapData.getTile(gids[0])!.tId)!;
    const ready = !tileSet.tiles && (tileSet.columns ?? 0) > 1 ? this.cut(image, tileSet) : this.keep(image, gids);
    if (!present) for (const each of ready) AppFacade.dsp.send(NotifyName.MapTileLoaded, each);
  }

  private tryLater(path: string, gids: number[]) {
    this.missing.set(path, gids);
    clock.once(retryAfter, this, this.retry);
  }

  private retry() {
    const missing = [...this.missing];
    this.missing.clear();
    for (const [path, gids] of missing) void this.load(path, gids);
  }

  private keep(image: Texture, gids: number[]): number[] {
    for (const gid of gids) this.textures.set(gid, image);
    return gids;
  }

  /** All tiles of a sheet at once. */
  private cut(image: Texture, { firstgid, margin = 0, spacing = 0, tilewidth = 1, tileheight = 1 }: TileSet): number[] {
    const countIn = (length: number, tile: number) => Math.floor((length - margin - tile) / (tile + spacing)) + 1;
    const columns = countIn(image.width, tilewidth);
    const count = columns * countIn(image.height, tileheight);
    const { x, y } = image.frame;
    return Array.from({ length: count }, (_, id) => {
      const left = x + margin + (tilewidth + spacing) * (id % columns);
      const top = y + margin + (tileheight + spacing) * Math.floor(id / columns);
      const piece = new Texture({ source: image.source, frame: new Rectangle(left, top, tilewidth, tileheight) });
      this.textures.set(firstgid + id, piece);
      this.pieces.push(piece);
      return firstgid + id;
    });
  }

  /** Ends all pictures and breaks off what is still loading; nothing is answered from then on. */
  clean() {
    this.mapData = null;
    this.textures.clear();
    this.missing.clear();
    clock.clearAll(this);
    for (const piece of this.pieces.splice(0)) piece.destroy();
    pictures.release(this);
    for (const path of this.waiting.keys()) loader.withdraw(path);
    this.waiting.clear();
  }
}
