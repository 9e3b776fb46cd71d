import type { NodeDescription } from '#engine/load/formats';
import type { Node } from '#engine/Node';
import { buildNode } from '#engine/scene/build';
import { hasScene, sceneOf } from '#engine/scene/scenes';

type Owner = Node & { extUIName?: string };

/** The part of a scene that bears this name, the root included. */
export function getUIDataByName(scene: string, name: string): NodeDescription | null {
  return hasScene(scene) ? find(sceneOf(scene), name) : null;
}

function find(node: NodeDescription, name: string): NodeDescription | null {
  if (node.props?.name === name) return node;
  for (const child of node.children ?? []) {
    const found = find(child, name);
    if (found) return found;
  }
  return null;
}

/** Builds that part alone, without a parent. */
export function getUIByUIMap(scene: string, name: string): Node | null {
  const description = getUIDataByName(scene, name);
  return description && buildNode(description, scene);
}

/** A part of the owner's second scene, made when it is first needed and kept under its name. */
export function dynamicCreateUI(owner: Owner, key: string, parent: Node = owner, index?: number): Node | null {
  const parts = owner as unknown as Record<string, Node | null>;
  if (!parts[key]) {
    const part = getUIByUIMap(owner.extUIName ?? '', key);
    parts[key] = part;
    if (part) parent.addChildAt(part, index ?? parent.children.length);
  }
  return parts[key];
}

export function destroyUI(owner: Node, key: string) {
  const parts = owner as unknown as Record<string, Node | null>;
  parts[key]?.destroy();
  parts[key] = null;
}
