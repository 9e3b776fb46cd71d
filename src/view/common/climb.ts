/** D, G, A and the next D, as shares of the first: they fit every tune, and ring well together. */
const rungs = [1, 4 / 3, 3 / 2, 2];

/** How fast a tuned sound is played when it comes again and again: it climbs, and stays on the last rung. */
export const climb = (step: number) => rungs[Math.min(step, rungs.length - 1)];
