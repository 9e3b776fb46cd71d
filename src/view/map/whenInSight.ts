import { clock } from '#engine/clock';
import { idle } from '#engine/idle';
import { Second } from '#frame/settings/ClientConst';

/** Something may never come; the world is shown without it. */
const longest = 15 * Second;

/** Resolves when the ground in view, all that stands on it and everybody there can be seen. */
export const whenInSight = (): Promise<void> =>
  new Promise(resolve => {
    clock.after(longest, resolve);
    void idle(true).then(resolve);
  });
