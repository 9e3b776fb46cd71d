import { Node } from '#engine/Node';

/** Puts a node's middle on its parent's, on whole pixels. */
export function layoutCenter<T extends Node>(node: T): T {
  const { parent } = node;
  if (!(parent instanceof Node)) return node;
  node.pivot.set(Math.floor(node.width / 2), Math.floor(node.height / 2));
  node.position.set(Math.floor(parent.width / 2), Math.floor(parent.height / 2));
  return node;
}
