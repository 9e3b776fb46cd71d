import { tagColours } from '#combat/nameTags';
import { clock } from '#engine/clock';
import type { Label } from '#engine/text/Label';

/** So much of two names may lie on each other. */
const overlap = 0.2;

const names = new Set<Label>();

/** A name has come to stand over a hero. */
export function watchName(name: Label) {
  names.add(name);
  clock.callLater(names, spaceNames); // also before the fight begins
}

interface Place {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/**
 * Where a crowd stands, names would lie on each other and none could be read. The player's own keeps its place; of the
 * others, one that is seen stays, and one that it would cover waits.
 */
export function spaceNames() {
  const taken: Place[] = [];
  for (const name of names) if (name.destroyed) names.delete(name);
  const order = (name: Label) => 4 * name.scaleX + (name.color === tagColours.own ? 2 : 0) + name.alpha;
  for (const name of [...names].sort((one, other) => order(other) - order(one))) {
    if (!name.visible || !name.parent) continue;
    const place = placeOf(name);
    const isFree = taken.every(other => !covers(place, other));
    name.alpha = isFree ? 1 : 0;
    if (isFree) taken.push(place);
  }
}

function placeOf(name: Label): Place {
  const { x: left, y: top } = name.toGlobal({ x: 0, y: 0 });
  const { x: right, y: bottom } = name.toGlobal({ x: name.width, y: name.height });
  return { left, right, top, bottom };
}

function covers(one: Place, other: Place): boolean {
  const across = Math.min(one.right, other.right) - Math.max(one.left, other.left);
  const down = Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top);
  return across > overlap * (one.right - one.left) && down > overlap * (one.bottom - one.top);
}
