import { Skeleton } from '#engine/animation/Skeleton';
import { clock, Phase } from '#engine/clock';
import { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';

/** In ms: nobody waits longer for a screen than this, whatever the network does. */
const patience = 800;

const isWaiting = (node: Node): boolean =>
  node.visible &&
  ((node instanceof Image || node instanceof Skeleton) && node.isComing ? true : node.nodes.some(isWaiting));

/**
 * Keeps a screen unseen until its pictures and figures are there, so that nobody looks at bare wood, and then says so.
 * Without anything to wait for that is at once.
 */
export function afterPictures(view: Node, done: () => void) {
  if (!isWaiting(view)) return done();
  const { alpha, mouseEnabled } = view;
  Object.assign(view, { alpha: 0, mouseEnabled: false });
  const end = clock.now + patience;
  const stop = clock.each(Phase.Late, () => {
    if (!view.destroyed && clock.now < end && isWaiting(view)) return;
    stop();
    if (!view.destroyed) Object.assign(view, { alpha, mouseEnabled });
    done();
  });
}
