import { clock, Phase } from './clock';

interface Work {
  isUnderWay: () => boolean;
  /** Nothing that can be seen comes from it, such as a list of prices. */
  isHidden: boolean;
}

const works: Work[] = [];

/**
 * Names a kind of work that `idle` waits for: loads, requests that somebody awaits, windows that open or close.
 * `isUnderWay` is asked once a frame.
 */
export const countAsWork = (isUnderWay: () => boolean, isHidden = false) => void works.push({ isUnderWay, isHidden });

/**
 * Resolves when nothing has been under way for three frames: one piece of work often begins the next. With `seenOnly` it
 * doesn't wait for hidden work.
 */
export function idle(seenOnly = false): Promise<void> {
  return new Promise(resolve => {
    let quiet = 0;
    const stop = clock.each(Phase.Late, () => {
      quiet = works.some(work => !(seenOnly && work.isHidden) && work.isUnderWay()) ? 0 : quiet + 1;
      if (quiet < 3) return;
      stop();
      resolve();
    });
  });
}
