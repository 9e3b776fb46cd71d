import type { Shape } from './shapes';

/** What lies under a place, from the open sea to the top of a rock that nobody can climb. */
export type Soil = 'sea' | 'shallow' | 'beach' | 'grass' | 'cliff';

/** A thing and where its foot stands. */
export type Thing = readonly [prop: string, x: number, y: number];

/** Things that chance spreads over an island. */
export interface Growth {
  of: readonly string[];
  on: Soil;
  /** Tiles between two of them. */
  apart: number;
  /** The share of the soil on which they grow, in clumps. */
  share?: number;
  /** Only here. */
  within?: Shape;
}

export interface Monsters {
  /** A row of `MonsterRef` by its name: "xie/5". */
  kind: string;
  at: readonly [x: number, y: number];
  count?: number;
  /** How far around they appear, in tiles. */
  radius?: number;
}

/** One scene with its map. All places are tiles of 64 pixels, counted from the island's own corner. */
export interface Island {
  /** Of the scene, and of its map's file. */
  sceneId: number;
  file: string;
  /** In tiles; multiples of 8, so that no picture of the ground belongs to two maps. */
  width: number;
  height: number;
  land: Shape;
  /** Where the beach ends. Left out, grass begins two tiles from the water. */
  beach?: number;
  /** Bare places in the grass. */
  sand?: Shape;
  cliffs?: Shape;
  paths?: Shape;
  piers?: Shape;
  /** Where no monster may fight. So it is around people too: whoever walks up to somebody has peace there. */
  safe?: Shape;
  /** Parts that lie in fog until somebody is won over, by their numbers. */
  regions?: Readonly<Record<number, Shape>>;
  things: readonly Thing[];
  growth: readonly Growth[];
  /** Stays free of what chance spreads. */
  clearing?: Shape;
  /** By the number of their mark on the map. */
  monsters: Readonly<Record<number, Monsters>>;
  people: Readonly<Record<number, readonly [x: number, y: number]>>;
  /** Where chests may lie. */
  chests?: readonly (readonly [x: number, y: number])[];
  /** Where one arrives. */
  start: readonly [x: number, y: number];
}

/** Islands that one can walk between, side by side. */
export interface Archipelago {
  group: number;
  /** Open water for ships, in tiles of all the islands together. Nobody can walk there from the land. */
  lanes?: Shape;
  islands: readonly { island: Island; left: number; top: number }[];
}
