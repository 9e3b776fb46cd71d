import { isClippedAway } from '#engine/isClippedAway';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Layer } from '#frame/window/Layer';
import { ViewMgr } from '#frame/window/ViewMgr';

/** Whether a tap could reach it: it and all around it is shown, its middle is in sight, and no window lies over it. */
export function isTop(node: Node | null): boolean {
  if (!node || node.destroyed) return false;
  let below: Node = node;
  for (let at: Node | null = node; at; at = at.parent as Node | null) {
    if (at instanceof Layer) return isOnTop(at, below) && isInSight(node);
    if (!at.visible) return false;
    below = at;
  }
  return false;
}

function isOnTop(layer: Layer, view: Node): boolean {
  const window = ViewMgr.it.getTop();
  if (!window) return true;
  const type = window.getLayerType();
  return layer.layerType > type || (layer.layerType === type && window.viewComponent === view);
}

/** Lists scroll their cells away, and the camera leaves people behind. */
function isInSight(node: Node): boolean {
  const { x, y } = node.toGlobal({ x: node.width / 2, y: node.height / 2 });
  return x >= 0 && y >= 0 && x < stage.width && y < stage.height && !isClippedAway(node);
}
