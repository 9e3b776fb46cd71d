import type { ETileProperty } from './mapEnums';
import { Properties } from './Properties';
import type { TiledTile } from './TiledFile';

/** One tile: what its file says, and what follows from its tile set. */
export class Tile extends Properties implements TiledTile {
  id?: number;
  image?: string;
  imagewidth?: number;
  imageheight?: number;
  /** `firstgid` of its tile set. */
  tId = 0;
  gId = 0;
  /** The image's path from the game's root. */
  imagePath = '';
  /** How far beside its cell it is drawn. */
  offSetX = 0;
  offSetY = 0;
  /** Only tiles of the set "moveValue" have one. */
  property?: ETileProperty;
}
