import type { NodeDescription, SceneFile } from '../load/formats';

const scenes = new Map<string, NodeDescription>();

/** Adds the scenes of a file to those that are there; a path that is there already is replaced. */
export function addScenes(file: SceneFile) {
  for (const [path, root] of Object.entries(file)) scenes.set(path, root);
}

/** For tests. */
export const forgetScenes = () => scenes.clear();

export const hasScene = (path: string) => scenes.has(path);

export const scenePaths = () => [...scenes.keys()];

export function sceneOf(path: string): NodeDescription {
  const scene = scenes.get(path);
  if (!scene) throw new Error(`There is no scene "${path}"`);
  return scene;
}
