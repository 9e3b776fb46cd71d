import type { Node } from '#engine/Node';
import { makeNode, type NodeClass, registeredClass } from '#engine/scene/registry';
import { LayerMgr } from './LayerMgr';

/** A small note over everything, which ends itself. It is told what to say, and where. */
type PopOver = Node & { update(about: unknown): void };

/** By the path of its class: that of a feature's views, which come later than its commands. */
export function showPopOver(path: string, about: unknown) {
  const type = registeredClass(path);
  if (!type) return;
  const popOver = makeNode(type as NodeClass) as PopOver;
  popOver.update(about);
  LayerMgr.it.topLayer.addChild(popOver);
}
