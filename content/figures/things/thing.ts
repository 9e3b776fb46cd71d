// Small animated things: pieces that each move by steps of their own.
import type { AnimationData, Key, SkeletonFile } from '../../../src/engine/load/formats';
import type { Figure, Slot } from '../figure/Figure';
import type { Part } from '../figure/Part';

type Property = 'x' | 'y' | 'angle' | 'scaleX' | 'scaleY' | 'alpha';

/** How far a piece is from rest: shifts and angles are added, scales and alpha multiply. What is left out is at rest. */
export type State = Partial<Record<Property | 'scale', number>>;
export type Steps = [time: number, state: State, ease?: Key[2]][];

export interface Piece {
  /** Without one it is only a joint, on which others hang. */
  part?: string;
  x?: number;
  y?: number;
  angle?: number;
  scale?: number;
  alpha?: number;
  /** Lies on the ground. */
  flat?: boolean;
  /** Shines: its colours are added to those behind. */
  shines?: boolean;
  /** The piece with which this one moves. */
  on?: string;
}

export interface Thing {
  path: string;
  resolution?: number;
  quality?: number;
  parts: Record<string, Part>;
  /** The rearmost first. */
  pieces: Record<string, Piece>;
  /** Their order counts: some are played by number. Each has a duration, and steps by piece. */
  animations: Record<string, [duration: number, pieces: Record<string, Steps>]>;
  bounds?: SkeletonFile['bounds'];
}

export function thing({ path, resolution, quality, parts, pieces, animations, bounds }: Thing): Figure {
  const names = Object.keys(pieces);
  return {
    path,
    resolution,
    quality,
    parts,
    bounds: bounds ?? { x: -50, y: -100, width: 100, height: 100 },
    bones: [
      { name: 'root' },
      ...names
        .sort((a, b) => depth(pieces, a) - depth(pieces, b))
        .map(name => {
          const { x, y, angle, on = 'root' } = pieces[name];
          return { name, parent: on, ...(x && { x }), ...(y && { y }), ...(angle && { angle }) };
        }),
    ],
    slots: Object.entries(pieces).flatMap(([name, { part, scale = 1, flat, alpha, shines }]): Slot[] => {
      if (!part) return [];
      const scaleY = scale * (flat ? 0.4 : 1);
      const size = scaleY === 1 ? {} : { scaleX: scale, scaleY };
      const look = { ...(alpha !== undefined && { alpha }), ...(shines && { blendMode: 'add' as const }) };
      return [{ name, part, bone: name, ...size, ...look }];
    }),
    animations: Object.entries(animations).map(([name, [duration, steps]]) => ({ name, duration, ...tracks(steps) })),
  };
}

const depth = (pieces: Thing['pieces'], name: string): number => {
  const parent = pieces[name].on;
  return parent && pieces[parent] ? depth(pieces, parent) + 1 : 0;
};

function tracks(stepsOf: Record<string, Steps>): Pick<AnimationData, 'bones' | 'slots'> {
  const bones: NonNullable<AnimationData['bones']> = {};
  const slots: NonNullable<AnimationData['slots']> = {};
  for (const [name, steps] of Object.entries(stepsOf)) {
    const full = steps.map(([time, { scale = 1, ...state }, ease]): [number, Record<Property, number>, Key[2]] => [
      time,
      {
        x: 0,
        y: 0,
        angle: 0,
        alpha: 1,
        ...state,
        scaleX: scale * (state.scaleX ?? 1),
        scaleY: scale * (state.scaleY ?? 1),
      },
      ease,
    ]);
    const keys = (property: Property): Key[] =>
      full.map(([time, state, ease]) => {
        const value = Math.round(state[property] * 1000) / 1000;
        return ease ? [time, value, ease] : [time, value];
      });
    for (const property of ['x', 'y', 'angle', 'scaleX', 'scaleY'] as const)
      if (full.some(([, state]) => state[property] !== (property.startsWith('scale') ? 1 : 0)))
        (bones[name] ??= {})[property] = keys(property);
    if (full.some(([, state]) => state.alpha !== 1)) slots[name] = { alpha: keys('alpha') };
  }
  return { bones, slots };
}

/** Steps that follow one another in a ring of like pieces: piece `index` of `count` starts that much later. */
export function shifted(steps: Steps, duration: number, share: number): Steps {
  const shift = duration * share;
  const moved = steps.slice(0, -1).map(([time, ...rest]): Steps[number] => [(time + shift) % duration, ...rest]);
  moved.sort(([a], [b]) => a - b);
  const [, first, ease] = moved[0];
  return [
    ...(moved[0][0] ? [[0, moved[moved.length - 1][1]] as Steps[number]] : []),
    ...moved,
    [duration, first, ease],
  ];
}

/** Several like pieces: `sparks` of 3 gives `sparks0`, `sparks1`, `sparks2`. */
export const many = <Value>(name: string, count: number, value: (index: number) => Value): Record<string, Value> =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`${name}${index}`, value(index)]));
