import type { Node } from '#engine/Node';
import { Layer } from '#frame/window/Layer';
import { ViewMgr } from '#frame/window/ViewMgr';

/** Whether a tap could reach it: it and all around it is shown, and no window lies over it. */
export function isTop(node: Node | null): boolean {
  if (!node || node.destroyed) return false;
  let below: Node = node;
  for (let at: Node | null = node; at; at = at.parent as Node | null) {
    if (at instanceof Layer) return isOnTop(at, below);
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
