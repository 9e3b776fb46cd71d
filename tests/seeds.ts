const { SEED, SEEDS, STEPS } = process.env;

/** What a game of chance is played with: so many as usual, `SEEDS=1000` of them, or `SEED=17 SEEDS=1` alone. */
export const seeds = (usual: number, first = 1): number[] =>
  Array.from({ length: Number(SEEDS ?? usual) }, (_, index) => Number(SEED ?? first) + index);

/** The same in batches, whose tests are told apart by their first. What a game has held goes only with its test. */
export const batches = (usual: number, atOnce: number): [first: number, seeds: number[]][] =>
  seeds(usual).flatMap((seed, index, all) => (index % atOnce ? [] : [[seed, all.slice(index, index + atOnce)]]));

/** How long each is. */
export const steps = (usual: number) => Number(STEPS ?? usual);
