import type { NodeDescription } from '../load/formats';
import { logger } from '../log';
import { Node } from '../Node';
import { buildNode } from '../scene/build';
import { makeNode, type NodeClass, registeredClass } from '../scene/registry';
import { hasScene, sceneOf } from '../scene/scenes';

/** What a cell is made from: a class (from its pool if it has one), a scene description, or the path of either. */
export type ItemRender = NodeClass | NodeDescription | string;

export function cellOf(source: ItemRender, where: string): Node {
  if (typeof source === 'function') return makeNode(source);
  if (typeof source !== 'string') return buildNode(source, where);
  const type = registeredClass(source) as NodeClass | undefined;
  if (type) return makeNode(type);
  if (hasScene(source)) return buildNode(sceneOf(source), source);
  logger.warn(`There is no class or scene "${source}" for the cells of a list in ${where}`);
  return new Node().size(1, 1);
}
