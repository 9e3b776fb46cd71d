import type { Node } from '#engine/Node';
import { Layer } from '#frame/window/Layer';
import { MapFacade } from '#world/facade/MapFacade';

/**
 * The window in which the map lies. What is added to it last lies over the signs of the screen, and below other windows;
 * so it must take no taps. Null between two maps.
 */
export function overSigns(): Node | null {
  let node = MapFacade.it.mapWindow as Node | null;
  while (node?.parent && !(node.parent instanceof Layer)) node = node.parent as Node;
  return node?.parent && !node.destroyed ? node : null;
}
