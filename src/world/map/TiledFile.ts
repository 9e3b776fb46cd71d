// What the world reads of a tile map's file, `res/map/<name>.json`. Lengths are pixels; a gid of 0 is an empty cell.

export interface TiledMapFile {
  orientation: string;
  /** In cells. */
  width: number;
  height: number;
  tilewidth: number;
  tileheight: number;
  layers?: TiledLayer[];
  tilesets?: (TiledTileSetSource | (TiledTileSet & { firstgid: number }))[];
}

export interface TiledLayer {
  name: string;
  type: string;
  /** One gid for each cell, row by row; packed as a text if `compression` says so. */
  data?: string | number[] | Uint32Array;
  compression?: string;
  objects?: TiledObject[];
  opacity?: number;
  visible?: boolean;
}

export interface TiledObject {
  gid: number;
  /** The lower left corner. */
  x: number;
  y: number;
  width: number;
  height: number;
  rotation?: number;
  visible?: boolean;
}

/** A tile set in a file of its own, beside the map. */
export interface TiledTileSetSource {
  firstgid: number;
  source: string;
}

export interface TiledTileSet {
  name?: string;
  /** Tiles with an image each, as a list or by their numbers. Without it `image` is cut into tiles. */
  tiles?: TiledTile[] | Record<string, TiledTile>;
  image?: string;
  tilecount?: number;
  columns?: number;
  margin?: number;
  spacing?: number;
  tilewidth?: number;
  tileheight?: number;
  imagewidth?: number;
  imageheight?: number;
  tileoffset?: { x: number; y: number };
  properties?: TiledProperty[];
}

export interface TiledTile {
  id?: number;
  /** Its path from the map's folder. */
  image?: string;
  imagewidth?: number;
  imageheight?: number;
  properties?: TiledProperty[];
}

export interface TiledProperty {
  name: string;
  type?: string;
  value: string | number | boolean;
}
