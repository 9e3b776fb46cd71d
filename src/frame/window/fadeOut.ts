import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';

/** In ms. */
const time = 300;

/** A screen that covers all others goes softly, and what lies below can be seen and tapped meanwhile. */
export function fadeOut(view: Node, done: () => void) {
  if (view.destroyed) return done();
  view.mouseEnabled = false;
  tween(view, { alpha: 0 }, time, { done, replace: true });
}
