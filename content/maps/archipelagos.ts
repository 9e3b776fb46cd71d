import type { Archipelago, Island } from './Island';
import { arenas } from './islands/arenas';
import { meetings } from './islands/crews';
import { newcomers } from './islands/newcomers';
import { orange } from './islands/orange';

/** In tiles: maps of neighbours overlap so far, so that a scene and its trees are there before one sees them. */
const overlap = 16;

export const archipelagos: readonly Archipelago[] = [newcomers, orange];

/** The world that one sails, and the places that one only enters to fight. */
export const allMaps: readonly Archipelago[] = [...archipelagos, ...arenas, ...meetings];

/** The piece of an archipelago that a map shows, in tiles. Its own island lies inside. */
export interface Piece {
  island: Island;
  left: number;
  top: number;
  columns: number;
  rows: number;
  /** Where the island's own ground begins in it. */
  insetX: number;
  insetY: number;
}

/** The maps into which an archipelago is cut, one for each island. */
export function piecesOf({ islands }: Archipelago): Piece[] {
  const columns = Math.max(...islands.map(({ island, left }) => left + island.width));
  const rows = Math.max(...islands.map(({ island, top }) => top + island.height));
  return islands.map(({ island, left, top }) => {
    const insetX = Math.min(overlap, left);
    const insetY = Math.min(overlap, top);
    return {
      island,
      left: left - insetX,
      top: top - insetY,
      columns: Math.min(columns, left + island.width + overlap) - left + insetX,
      rows: Math.min(rows, top + island.height + overlap) - top + insetY,
      insetX,
      insetY,
    };
  });
}

const tile = 64;

/** Where chests may lie on an island, in the pixels of its map: "x_y". */
export const chestsOf = (sceneId: number): string[] =>
  archipelagos
    .flatMap(piecesOf)
    .filter(({ island }) => island.sceneId === sceneId)
    .flatMap(({ island: { chests = [] }, insetX, insetY }) =>
      chests.map(([x, y]) => `${Math.round((x + insetX) * tile)}_${Math.round((y + insetY) * tile)}`),
    );

/** The picture of a scene's map. */
export const miniMapPath = (sceneId: number) => `single/miniMap/sjdt_${sceneId}.png`;

export const miniMapPaths = () =>
  allMaps.flatMap(({ islands }) => islands.map(({ island }) => miniMapPath(island.sceneId)));
