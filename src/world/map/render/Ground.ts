import { clock } from '#engine/clock';
import { countAsWork } from '#engine/idle';
import { Node } from '#engine/Node';
import type { MapData } from '../MapData';
import type { TiledLayer } from '../TiledFile';
import { chunkSize, GroundChunk } from './GroundChunk';
import type { TileTextureCtrl } from './TileTextureCtrl';

/** Chunks are painted when they come so near to the window, and end when they are twice as far. */
const nearness = 256;
/** What a frame may spend on painting, in ms: little while all is out of view, most after a leap to another place. */
const spare = { ahead: 2, inView: 3, afterLeap: 6, covered: 30 };

/** While something hides the world, painting may take its time: the sooner all is there, the sooner it is seen. */
export const worldCover = { isUp: false };

/** The camera shows another place and will come back: what it has left stays painted until it is there again. */
export const excursion = { isOn: false };
/** So long the way back may take; ms. */
const wayBack = 3000;

/** Those that still show bare sea in the window. */
const unfinished = new Set<Ground>();
countAsWork(() => unfinished.size > 0);

/**
 * The layers of a map that never change, painted into pictures of 512 pixels: the window then moves over a few of them
 * instead of thousands of tiles. Only those near the window exist.
 */
export class Ground extends Node {
  /** What is painted, by chunk; those without a list have no ground. */
  private readonly tiles = new Map<number, number[]>();
  private readonly chunks = new Map<number, GroundChunk>();
  /** One gid of each tile set. */
  private readonly sheets = new Map<number, number>();
  private readonly columns: number;
  private waiting: GroundChunk[] = [];
  /** Where an excursion began. */
  private home: ReadonlySet<GroundChunk> | null = null;
  private lastAway = 0;
  private view = { x: 0, y: 0, width: 0, height: 0 };

  constructor(
    private readonly mapData: MapData,
    private readonly texCtrl: TileTextureCtrl,
    layers: readonly TiledLayer[],
  ) {
    super();
    this.columns = Math.ceil(mapData.width / chunkSize);
    for (const layer of layers) this.sort(layer);
    // All pictures are on their way before the first one is painted.
    for (const gid of this.sheets.values()) texCtrl.getTexture(gid);
  }

  get pictures(): string[] {
    return [...this.sheets.values()].flatMap(gid => this.mapData.getTile(gid)?.imagePath || []);
  }

  /** Notes for each chunk what is painted there: x, y and gid, in drawing order. */
  private sort({ data }: TiledLayer) {
    const { mapData } = this;
    const gids = (data ?? []) as ArrayLike<number>;
    for (let index = 0; index < gids.length; index++) {
      const tile = gids[index] ? mapData.getTile(gids[index]) : undefined;
      if (!tile) continue;
      this.sheets.set(tile.tId, tile.gId);
      const tileSet = mapData.getTileSet(tile.tId)!;
      const x = (index % mapData.numColumnsTile) * mapData.tileWidth + tile.offSetX;
      const y = Math.floor(index / mapData.numColumnsTile) * mapData.tileHeight + tile.offSetY;
      const width = tile.imagewidth ?? tileSet.tilewidth ?? mapData.tileWidth;
      const height = tile.imageheight ?? tileSet.tileheight ?? mapData.tileHeight;
      this.eachChunk(x, y, width, height, (key, left, top) => {
        const list = this.tiles.get(key);
        if (list) list.push(x - left, y - top, tile.gId);
        else this.tiles.set(key, [x - left, y - top, tile.gId]);
      });
    }
  }

  private eachChunk(
    x: number,
    y: number,
    width: number,
    height: number,
    visit: (key: number, left: number, top: number) => void,
  ) {
    const lastColumn = Math.min(this.columns - 1, Math.ceil((x + width) / chunkSize) - 1);
    const lastRow = Math.ceil(Math.min(this.mapData.height, y + height) / chunkSize) - 1;
    for (let row = Math.max(0, Math.floor(y / chunkSize)); row <= lastRow; row++)
      for (let column = Math.max(0, Math.floor(x / chunkSize)); column <= lastColumn; column++)
        visit(row * this.columns + column, column * chunkSize, row * chunkSize);
  }

  /** The window has moved, in the map's own pixels. */
  look(x: number, y: number, width: number, height: number) {
    if (excursion.isOn) {
      this.home ??= new Set([...this.chunks.values()].filter(chunk => this.distanceTo(chunk) < 0));
      this.lastAway = clock.now;
    } else if (clock.now - this.lastAway > wayBack) this.home = null;
    this.view = { x, y, width, height };
    for (const [key, chunk] of this.chunks)
      if (this.distanceTo(chunk) > 2 * nearness && !this.home?.has(chunk)) this.drop(key, chunk);
    const both = 2 * nearness;
    this.eachChunk(x - nearness, y - nearness, width + both, height + both, (key, left, top) => {
      const tiles = this.tiles.get(key);
      if (!tiles || this.chunks.has(key)) return;
      const chunk = new GroundChunk(tiles, left, top);
      chunk.zOrder = key; // each covers the seam of those before it
      this.chunks.set(key, this.addChild(chunk));
      this.waiting.push(chunk);
    });
    this.goOn();
  }

  private goOn() {
    this.countInView();
    if (this.waiting.length && !clock.has(this, this.paint)) clock.frameLoop(1, this, this.paint);
  }

  /** How many chunks of the window are still to be painted. */
  private countInView(): number {
    const count = this.waiting.filter(chunk => this.distanceTo(chunk) < 0).length;
    if (count) unfinished.add(this);
    else unfinished.delete(this);
    return count;
  }

  /** How far a chunk lies outside the window. */
  private distanceTo({ x, y }: GroundChunk): number {
    const { view } = this;
    return Math.max(view.x - x - chunkSize, x - view.x - view.width, view.y - y - chunkSize, y - view.y - view.height);
  }

  private drop(key: number, chunk: GroundChunk) {
    this.chunks.delete(key);
    this.waiting = this.waiting.filter(each => each !== chunk);
    chunk.destroy();
  }

  /** Goes on with the nearest chunk for as long as this frame can spare. */
  private paint() {
    const start = clock.stopwatch();
    this.waiting.sort((one, other) => this.distanceTo(one) - this.distanceTo(other));
    const inView = this.countInView();
    const most = inView > 4 ? spare.afterLeap : inView ? spare.inView : spare.ahead;
    const limit = worldCover.isUp && inView ? spare.covered : most;
    const isLate = () => clock.stopwatch() - start > limit;
    for (const chunk of [...this.waiting]) {
      if (chunk.paint(this.texCtrl, isLate)) this.waiting.splice(this.waiting.indexOf(chunk), 1);
      if (isLate()) break;
    }
    this.countInView();
    if (!this.waiting.length) clock.clear(this, this.paint);
  }

  /** A picture that could not be had has come after all. */
  refresh(gid: number) {
    for (const chunk of this.chunks.values()) {
      if (!chunk.lacks(gid)) continue;
      chunk.restart();
      if (!this.waiting.includes(chunk)) this.waiting.push(chunk);
    }
    this.goOn();
  }

  protected override onDestroy() {
    for (const chunk of this.chunks.values()) chunk.destroy();
    this.chunks.clear();
    this.waiting = [];
    unfinished.delete(this);
  }
}
