import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';
import { MapFacade } from '#world/facade/MapFacade';
import { ObjectSprite } from '#world/map/render/ObjectSprite';

interface Point {
  x: number;
  y: number;
}

/** What is left of a tree that stands before a fight, and how long it takes to thin out; ms. */
const [thin, time] = [0.35, 220];
/** Half of a figure, how much of it must be hidden, and all of it; pixels. */
const [halfWidth, waist, height] = [40, 50, 150];

let faded = new Set<Node>();

/** Trees, huts and buttons before those who fight let them be seen. Nobody: all of them stand as before. */
export function clearView(fighters: readonly Point[]) {
  if (!fighters.length && !faded.size) return;
  const hiding = new Set<Node>();
  if (fighters.length) {
    const { objLayer, topLayer } = MapFacade.it;
    for (const thing of objLayer?.children ?? [])
      if (thing instanceof ObjectSprite && fighters.some(fighter => isBefore(thing, fighter))) hiding.add(thing);
    for (const sign of (topLayer?.children ?? []) as Node[])
      if (sign.mouseEnabled && sign.visible && fighters.some(fighter => liesOn(sign, fighter))) hiding.add(sign);
  }
  for (const thing of faded) if (!hiding.has(thing)) fade(thing, 1);
  for (const thing of hiding) if (!faded.has(thing)) fade(thing, thin);
  faded = hiding;
}

/** Its crown is narrower than its picture. */
const isBefore = ({ x, y, width, height }: ObjectSprite, fighter: Point) =>
  y > fighter.y && y - height < fighter.y - waist && Math.abs(x - fighter.x) < 0.35 * width + halfWidth;

/** A sign stands on the middle of its lower edge. */
const liesOn = (sign: Node, { x, y }: Point) =>
  sign.y > y - height && sign.y - sign.height < y && Math.abs(sign.x - x) < sign.width / 2 + halfWidth;

const fade = (thing: Node, alpha: number) => void (thing.destroyed || tween(thing, { alpha }, time));
