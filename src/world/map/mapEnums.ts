/** What a cell of the barrier or area layer says: the tile's place in the tile set "moveValue". */
export enum ETileProperty {
  none = 0,
  /** Free to walk; on the area layer a safe area. */
  green = 1,
  red = 2,
  /** Free, but behind something: figures are drawn half transparent. */
  translucent = 3,
}

export enum Orientation {
  orthogonal = 0,
  isometric = 1,
}

export const TiledLayerType = {
  Object: 'objectgroup',
  Tile: 'tilelayer',
  Image: 'imagelayer',
} as const;

/** The two top bits of an object's gid. */
export enum ETiledFlip {
  None = 0,
  Vertical = 1,
  Horizontal = 2,
  All = 3,
}

/** Layers to which the world gives a meaning; one of any other name is only drawn. */
export const ELayerName = {
  barrier: 'barrier',
  bg: 'bg',
  building: 'building',
  area: 'area',
  cloud: 'cloud',
  region: 'region',
  monster: 'monster',
  npc: 'npc',
} as const;
