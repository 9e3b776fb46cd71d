import type { Node } from '#engine/Node';
import { sineInOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';

/** In ms. */
const time = 240;
/** So much larger than its own size it gets. */
const growth = 0.2;

class Swelling {
  private way = 0;

  constructor(private readonly node: Node) {}

  /** Ends the tween. */
  get destroyed(): boolean {
    return this.node.destroyed;
  }

  get share(): number {
    return this.way;
  }

  /** Up soon, and back slowly. By the scale itself: a node's own setters would keep its edges in place, not its middle. */
  set share(share: number) {
    this.way = share;
    this.node.scale.set(1 + growth * Math.sin(Math.PI * share ** 0.6));
  }
}

const swellings = new WeakMap<Node, Swelling>();

/** Something that stands at its full size has become more: it grows about its middle, and back. */
export function swell(node: Node) {
  let swelling = swellings.get(node);
  if (!swelling) swellings.set(node, (swelling = new Swelling(node)));
  stopTweens(swelling);
  node.origin.set(node.width / 2, node.height / 2);
  swelling.share = 0;
  tween(swelling, { share: 1 }, time, { ease: sineInOut });
}
