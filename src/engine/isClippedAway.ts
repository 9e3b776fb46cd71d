import type { Container } from 'pixi.js';
import { Node } from './Node';

/** The node's middle, where a tap would go, lies outside what a node above it shows. */
export function isClippedAway(item: Container): boolean {
  if (!(item instanceof Node)) return false;
  const middle = { x: item.width / 2, y: item.height / 2 };
  for (let above = item.parent; above; above = above.parent) {
    if (!(above instanceof Node) || !above.clips) continue;
    const { x, y } = above.toLocal(middle, item);
    if (!above.showsAt(x, y)) return true;
  }
  return false;
}
