let source: () => number = Math.random;

/** The one source of chance: from 0 up to, not including, 1. */
export const random = () => source();

/** Whole numbers from `low` to `high`, both included. */
export const randomInt = (low: number, high: number) => low + Math.floor(random() * (high - low + 1));

export const randomOf = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];

/** Makes chance repeatable from a seed; without one it is real chance again. */
export function seedRandom(seed?: number) {
  if (seed === undefined) {
    source = Math.random;
    return;
  }
  let state = seed | 0;
  source = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}
