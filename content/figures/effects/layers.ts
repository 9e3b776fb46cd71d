// What effects are put together from: each function gives pieces with the steps that they make.
import type { Piece, Steps } from '../things/thing';

export interface Layer extends Piece {
  part: string;
  steps: Steps;
}

type Place = Pick<Piece, 'x' | 'y' | 'scale' | 'shines' | 'angle' | 'flat'>;

/** Swells up and fades. */
export const flash = (part: string, from: number, to: number, size: number, place: Place = {}): Layer => ({
  part,
  shines: true,
  ...place,
  steps: [
    [0, { alpha: 0, scale: size * 0.2 }, 'hold'],
    [from, { alpha: 1, scale: size * 0.2 }, 'out'],
    [from + (to - from) * 0.35, { alpha: 1, scale: size * 0.85 }, 'linear'],
    [to, { alpha: 0, scale: size }],
  ],
});

interface Spray extends Place {
  from?: number;
  to: number;
  reach: number;
  /** The arc over which the pieces fly, in degrees: 0 right, -90 up. A full round if left out. */
  arc?: [from: number, to: number];
  /** How far they sink at the end. */
  fall?: number;
  turn?: number;
}

/** Pieces that fly apart. */
export function spray(
  part: string,
  count: number,
  { from = 0, to, reach, arc = [0, 360], fall = 0, turn = 0, scale = 1, ...place }: Spray,
): Layer[] {
  const round = arc[1] - arc[0] >= 360;
  return Array.from({ length: count }, (_, index) => {
    const angle = ((arc[0] + ((arc[1] - arc[0]) * index) / (round ? count : Math.max(1, count - 1))) * Math.PI) / 180;
    const far = reach * (0.72 + (0.28 * ((index * 7) % 3)) / 2);
    const size = scale * (0.75 + (0.25 * ((index * 5) % 3)) / 2);
    const [x, y] = [Math.cos(angle) * far, Math.sin(angle) * far];
    return {
      part,
      ...place,
      scale: size,
      steps: [
        [0, { alpha: 0, scale: 0.4 }, 'hold'],
        [from, { alpha: 1, scale: 0.4 }, 'out'],
        [from + (to - from) * 0.55, { x: x * 0.85, y: y * 0.85, angle: turn * 0.7, alpha: 1 }, 'in'],
        [to, { x, y: y + fall, angle: turn, alpha: 0, scale: 0.5 }],
      ],
    };
  });
}

interface Rise extends Place {
  /** Of one rise. The pieces follow each other without end. */
  duration: number;
  height: number;
  width: number;
  turn?: number;
}

/** Pieces that rise (or sink, with a height below 0) one after another, for ever. */
export function rise(
  part: string,
  count: number,
  { duration, height, width, turn = 0, x = 0, y = 0, ...place }: Rise,
): Layer[] {
  return Array.from({ length: count }, (_, index) => {
    const start = Math.round((duration * index) / count);
    const left = x + width * (((0.3 + index * 0.618) % 1) - 0.5); // spreads any number of them evenly, yet not in a row
    return { part, ...place, x: left, y, steps: endless(start, duration, height, turn) };
  });
}

/** One round that begins at `start` and runs over the end of the loop. */
function endless(start: number, duration: number, height: number, turn: number): Steps {
  const at = (share: number): Steps[number][1] => ({
    y: -height * share,
    angle: turn * share,
    alpha: Math.min(1, share * 5, (1 - share) * 3),
    scale: 0.6 + 0.4 * Math.min(1, share * 3),
  });
  const shares = [0, 0.2, 0.45, 0.7, 0.999];
  const steps = shares.map((share): Steps[number] => [
    Math.round((start + share * duration) % duration),
    at(share),
    share > 0.99 ? 'hold' : 'linear',
  ]);
  steps.sort(([a], [b]) => a - b);
  const begin = at(((duration - start) / duration) % 1);
  if (steps[0][0] > 0) steps.unshift([0, begin, 'linear']);
  steps.push([duration, begin]);
  return steps;
}

/** Pieces that circle on a flat ring, in front of and behind its middle alike. */
export function orbit(
  part: string,
  count: number,
  { duration, width, height, x = 0, y = 0, ...place }: Place & { duration: number; width: number; height: number },
): Layer[] {
  return Array.from({ length: count }, (_, index) => ({
    part,
    ...place,
    x,
    y,
    steps: Array.from({ length: 9 }, (_, step): Steps[number] => {
      const angle = 2 * Math.PI * (step / 8 + index / count);
      const near = 0.82 + 0.18 * Math.sin(angle);
      return [
        (duration * step) / 8,
        { x: (Math.cos(angle) * width) / 2, y: (Math.sin(angle) * height) / 2, scale: near },
        'linear',
      ];
    }),
  }));
}

/** Swells and shrinks for ever. */
export const pulse = (
  part: string,
  duration: number,
  from: number,
  to: number,
  place: Place & { alpha?: number } = {},
): Layer => ({
  part,
  ...place,
  steps: [
    [0, { scale: from, alpha: 0.75 }],
    [duration / 2, { scale: to }],
    [duration, { scale: from, alpha: 0.75 }],
  ],
});

/** Comes with a bounce, stands, and goes. */
export const pop = (part: string, from: number, to: number, place: Place = {}): Layer => ({
  part,
  ...place,
  steps: [
    [0, { alpha: 0, scale: 0.2 }, 'hold'],
    [from, { alpha: 1, scale: 0.2 }, 'out'],
    [from + 150, { scale: 1.18 }],
    [from + 260, {}],
    [to - 160, {}, 'in'],
    [to, { alpha: 0, scale: 0.9 }],
  ],
});
