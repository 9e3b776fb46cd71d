import { tween } from '#engine/tween/Tween';
import { MapFacade } from '#world/facade/MapFacade';
import { ObjectSprite } from '#world/map/render/ObjectSprite';

/** What is left of a tree that stands before a fight, and how long it takes to thin out; ms. */
const [thin, time] = [0.35, 220];
/** Half of a figure, and how much of it must be hidden; pixels. */
const [halfWidth, waist] = [40, 50];

let faded = new Set<ObjectSprite>();

/** Trees and huts before those who fight let them be seen. Nobody: all of them stand as before. */
export function clearView(fighters: readonly { x: number; y: number }[]) {
  if (!fighters.length && !faded.size) return;
  const hiding = new Set<ObjectSprite>();
  if (fighters.length)
    for (const thing of MapFacade.it.objLayer?.children ?? [])
      if (thing instanceof ObjectSprite && fighters.some(fighter => isBefore(thing, fighter))) hiding.add(thing);
  for (const thing of faded) if (!hiding.has(thing)) fade(thing, 1);
  for (const thing of hiding) if (!faded.has(thing)) fade(thing, thin);
  faded = hiding;
}

/** Its crown is narrower than its picture. */
const isBefore = ({ x, y, width, height }: ObjectSprite, fighter: { x: number; y: number }) =>
  y > fighter.y && y - height < fighter.y - waist && Math.abs(x - fighter.x) < 0.35 * width + halfWidth;

const fade = (thing: ObjectSprite, alpha: number) => void (thing.destroyed || tween(thing, { alpha }, time));
