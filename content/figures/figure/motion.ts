// Two ways to write an animation down: `poses` for what is done once, `sway` for what goes on and on.
import type { AnimationData, Key } from '../../../src/engine/load/formats';

type Property = 'x' | 'y' | 'angle' | 'scaleX' | 'scaleY';
type Ease = NonNullable<Key[2]>;

/** How far bones are from rest: shifts and angles are added to it, scales multiply it. */
export type Pose = Record<string, Partial<Record<Property, number>>>;

/** A pose and the time at which it is reached; the ease is that of the way to the next one. */
export type Step = [time: number, pose: Pose, ease?: Ease];

export type Tracks = NonNullable<AnimationData['bones']>;

const atRest = (property: Property) => (property.startsWith('scale') ? 1 : 0);

/** Each pose is complete: a bone that it does not name is at rest. */
export function poses(steps: Step[]): Tracks {
  const tracks: Tracks = {};
  for (const [, pose] of steps)
    for (const [bone, properties] of Object.entries(pose))
      for (const property of Object.keys(properties) as Property[])
        (tracks[bone] ??= {})[property] ??= steps.map(([time, each, ease]) => {
          const value = each[bone]?.[property] ?? atRest(property);
          return ease ? [time, value, ease] : [time, value];
        });
  return tracks;
}

/** From `low` to `high` and back. `start` tells where in the round it begins: 0 low, 1 rising, 2 high, 3 falling. */
export type Sway = [low: number, high: number, start?: 0 | 1 | 2 | 3];

/** Bones that swing for ever. `rounds` says how often within the duration. */
export function sway(duration: number, bones: Record<string, Partial<Record<Property, Sway>>>, rounds = 1): Tracks {
  return Object.fromEntries(
    Object.entries(bones).map(([bone, properties]) => [
      bone,
      Object.fromEntries(
        Object.entries(properties).map(([property, [low, high, start = 0]]) => [
          property,
          swayKeys(duration, low, high, start, rounds),
        ]),
      ),
    ]),
  );
}

function swayKeys(duration: number, low: number, high: number, start: number, rounds: number): Key[] {
  const middle = (low + high) / 2;
  const corners: [value: number, ease: Ease][] = [
    [low, 'in'],
    [middle, 'out'],
    [high, 'in'],
    [middle, 'out'],
  ];
  const count = rounds * 4;
  return Array.from({ length: count + 1 }, (_, index) => {
    const [value, ease] = corners[(index + start) % 4];
    return [Math.round((duration * index) / count), value, ease];
  });
}
