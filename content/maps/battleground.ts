import { arenas } from './islands/arenas';
import { meetings } from './islands/crews';
import { cell, tile } from './Plants';

/** So far inside the shore it is firm everywhere, and so far inside a clearing nothing grows; in tiles. */
const [shore, hedge] = [1.2, 0.8];
/** What the largest thing takes around its foot. */
const thing = { aside: 1.6, above: 1.1, below: 0.5 };

/** Where people live nobody fights. */
const islands = [...arenas, ...meetings]
  .flatMap(each => each.islands.map(({ island }) => island))
  .filter(({ people }) => !Object.keys(people).length);

/**
 * Where heroes can surely stand in a place that one only enters to fight, by pixels. It is said without the map, which
 * whoever asks may not have. Null for other places.
 */
export function battleground(sceneId: number): ((place: { x: number; y: number }) => boolean) | null {
  const island = islands.find(each => each.sceneId === sceneId);
  if (!island) return null;
  const { land, things, growth, clearing } = island;
  return ({ x, y }) => {
    // A cell is open or not as a whole.
    const [column, row] = [x, y].map(place => ((Math.floor(place / cell) + 0.5) * cell) / tile);
    if (land(column, row) <= shore || (growth.length && clearing && clearing(column, row) <= hedge)) return false;
    return !things.some(
      ([, middle, foot]) =>
        Math.abs(column - middle) < thing.aside && row > foot - thing.above && row < foot + thing.below,
    );
  };
}
