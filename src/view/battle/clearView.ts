import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';
import { MapFacade } from '#world/facade/MapFacade';
import { ObjectSprite } from '#world/map/render/ObjectSprite';

interface Point {
  x: number;
  y: number;
}

/** Somebody on the map who is built, and not born: a house may be looked through, a face may not. */
export interface House {
  readonly isHouse: boolean;
}

/** What is left of a tree that stands before somebody, who is no ghost behind it, and how long it takes to thin out; ms. */
const [thin, time] = [0.2, 220];
/** Half of a figure, and how much of it must be hidden; pixels. */
const [halfWidth, waist] = [40, 50];
/** No thing on a map is larger. */
const largest = 400;

let faded = new Set<Node>();

/** Trees, huts and houses before those who are to be seen thin out. Nobody: all of them stand as before. */
export function clearView(seen: readonly Point[]) {
  if (!seen.length && !faded.size) return;
  const hiding = new Set<Node>();
  if (seen.length) {
    const [across, down] = [seen.map(({ x }) => x), seen.map(({ y }) => y)];
    const [left, right] = [Math.min(...across) - largest, Math.max(...across) + largest];
    const [top, bottom] = [Math.min(...down), Math.max(...down) + largest];
    for (const thing of (MapFacade.it.objLayer?.children ?? []) as Node[]) {
      const { x, y } = thing;
      if (y < top || y > bottom || x < left || x > right) continue;
      const canThin = thing instanceof ObjectSprite || (thing as Partial<House>).isHouse;
      if (canThin && seen.some(each => isBefore(thing, each))) hiding.add(thing);
    }
  }
  for (const thing of faded) if (!hiding.has(thing)) fade(thing, 1);
  for (const thing of hiding) if (!faded.has(thing)) fade(thing, thin);
  faded = hiding;
}

/** Its crown is narrower than its picture. */
const isBefore = ({ x, y, width, height }: Node, each: Point) =>
  y > each.y && y - height < each.y - waist && Math.abs(x - each.x) < 0.35 * width + halfWidth;

const fade = (thing: Node, alpha: number) => void (thing.destroyed || tween(thing, { alpha }, time));
