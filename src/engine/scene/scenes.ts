import type { NodeDescription, SceneFile } from '../load/formats';

const scenes = new Map<string, NodeDescription>();

/** Adds the scenes of a file to those that are there; a path that is there already is replaced. */
export function addScenes(file: SceneFile) {
  for (const [path, root] of Object.entries(file)) scenes.set(path, root);
}

export const hasScene = (path: string) => scenes.has(path);

export const scenePaths = () => [...scenes.keys()];

export function sceneOf(path: string): NodeDescription {
  const scene = scenes.get(path);
  if (!scene) throw new Error(`There is no scene "${path}"`);
  return scene;
}

/** A part of a scene by its variable or its name, depth first. */
export function scenePart(path: string, name: string): NodeDescription {
  const part = findPart(sceneOf(path), name);
  if (!part) throw new Error(`Scene "${path}" has no part "${name}"`);
  return part;
}

function findPart(root: NodeDescription, name: string): NodeDescription | null {
  for (const child of root.children ?? []) {
    if (child.var === name || child.props?.name === name) return child;
    const found = findPart(child, name);
    if (found) return found;
  }
  return null;
}
