import { clock, Phase } from './clock';

const works: (() => boolean)[] = [];

/**
 * Names a kind of work that `idle` waits for: loads, requests that somebody awaits, windows that open or close.
 * `isUnderWay` is asked once a frame.
 */
export const countAsWork = (isUnderWay: () => boolean) => void works.push(isUnderWay);

/** Resolves when nothing has been under way for three frames: one piece of work often begins the next. */
export function idle(): Promise<void> {
  return new Promise(resolve => {
    let quiet = 0;
    const stop = clock.each(Phase.Late, () => {
      quiet = works.some(isUnderWay => isUnderWay()) ? 0 : quiet + 1;
      if (quiet < 3) return;
      stop();
      resolve();
    });
  });
}
