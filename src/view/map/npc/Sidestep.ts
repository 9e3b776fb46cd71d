import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { sineInOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { MapFacade } from '#world/facade/MapFacade';

/** How often it looks, and how long a step takes; ms. */
const [interval, time] = [300, 200];
/** From a sign's end to where it is looked at; and so high above it the words of a button may begin. In pixels, as below. */
const [inset, caption] = [14, 28];
/** Where whole columns of buttons lie over the world, it goes on by such steps, so much farther than its owner is wide. */
const [pace, farther] = [24, 168];

/**
 * The main screen's own buttons lie over the edges of the world. What can be tapped on a sign steps out from under them, if
 * it can over its owner, or else beside him.
 */
export class Sidestep {
  private looked = Number.NEGATIVE_INFINITY;
  private step = 0;

  look(sign: Node, button: Node, reach: number) {
    if (clock.now - this.looked < interval) return;
    this.looked = clock.now;
    const { width, height } = button; // the sign itself grows and shrinks with its steps
    const inward = sign.toGlobal({ x: width / 2, y: 0 }).x < stage.width / 2 ? 1 : -1;
    const isHidden = (x: number) =>
      [height / 2, -caption].some(y => isBelowScreen(sign.toGlobal({ x: width / 2 + inward * x, y })));
    const end = width / 2 - inset;
    const isFree = (aside: number) => [-end, 0, end].every(x => !isHidden(x + aside));
    const farthest = reach + farther;
    let aside = isHidden(-end) ? reach : 0;
    while (aside && aside <= farthest && !isFree(aside)) aside += pace;
    const step = aside && aside <= farthest ? inward * aside : 0;
    if (step === this.step) return;
    this.step = step;
    tween(button, { x: step }, time, { ease: sineInOut, replace: true });
  }
}

/** Below something that is not of the world, or outside the screen. */
function isBelowScreen({ x, y }: { x: number; y: number }): boolean {
  if (x < 0 || x > stage.width) return true;
  const world = MapFacade.it.mapWindow;
  let node = world ? stage.input.nodeAt(x, y) : null;
  if (!node) return false;
  while (node && node !== world) node = node.parent as Node | null;
  return !node;
}
