import { Properties } from './Properties';
import type { TiledTileSet } from './TiledFile';

/** A set of tiles. `firstgid` is the gid of its tile 0; all other fields are those of its file. */
export class TileSet extends Properties implements TiledTileSet {
  firstgid = 0;
  name?: string;
  tiles?: TiledTileSet['tiles'];
  image?: string;
  tilecount?: number;
  columns?: number;
  margin?: number;
  spacing?: number;
  tilewidth?: number;
  tileheight?: number;
  imagewidth?: number;
  imageheight?: number;
  tileoffset?: TiledTileSet['tileoffset'];

  get tileOffsetX(): number {
    return this.tileoffset?.x ?? 0;
  }

  get tileOffsetY(): number {
    return this.tileoffset?.y ?? 0;
  }
}
