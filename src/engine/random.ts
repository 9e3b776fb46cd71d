let source: () => number = Math.random;
let looks: () => number = Math.random;

/** The one source of chance: from 0 up to, not including, 1. */
export const random = () => source();

/** For what is only looked at. It leaves the other alone: a seeded fight ends the same with and without pictures. */
export const randomLook = () => looks();

/** Whole numbers from `low` to `high`, both included. */
export const randomInt = (low: number, high: number) => low + Math.floor(random() * (high - low + 1));

export const randomOf = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];

/** Makes chance repeatable from a seed; without one it is real chance again. */
export function seedRandom(seed?: number) {
  source = seed === undefined ? Math.random : sourceOf(seed);
  looks = seed === undefined ? Math.random : sourceOf(seed + 1);
}

function sourceOf(seed: number) {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}
