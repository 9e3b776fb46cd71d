/** The best of many short runs of each task, taken in turns, in microseconds a call. */
export function sideBySide(rounds: number, perRound: number, ...tasks: (() => unknown)[]): number[] {
  const best = tasks.map(() => Number.POSITIVE_INFINITY);
  for (let round = 0; round < rounds; round++)
    for (const [index, task] of tasks.entries()) {
      const begin = performance.now();
      for (let count = 0; count < perRound; count++) task();
      best[index] = Math.min(best[index], ((performance.now() - begin) * 1000) / perRound);
    }
  return best;
}
