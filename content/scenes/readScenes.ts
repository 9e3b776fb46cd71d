import { readdirSync } from 'node:fs';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { NodeDescription, SceneFile } from '../../src/engine/load/formats';
import type { Piece } from './kit/Piece';

const folder = fileURLToPath(new URL('.', import.meta.url));

/** Scenes that are shown before the player has been checked; all others come later, in `ui.json`. */
const early = /^ui\/(login|common|tips|gameTips|notice)\//;
/** The gallery's own: players don't fetch them. */
const shown = /^ui\/show\//;

/** Every file below `ui/` is a scene of that path; its default export makes the root piece. */
export async function readScenes(): Promise<SceneFile> {
  const files = readdirSync(`${folder}ui`, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.ts'))
    .sort();
  const scenes: SceneFile = {};
  for (const file of files) {
    const path = `ui/${file.slice(0, -3)}`;
    const { default: make } = (await import(pathToFileURL(`${folder}${path}.ts`).href)) as { default: () => Piece };
    try {
      scenes[path] = checked(make().node, path);
    } catch (error) {
      throw new Error(`content/scenes/${path}.ts: ${error instanceof Error ? error.message : error}`);
    }
  }
  return scenes;
}

export function splitScenes(scenes: SceneFile): Record<'preui' | 'ui' | 'gallery', SceneFile> {
  const those = (isWanted: (path: string) => boolean): SceneFile =>
    Object.fromEntries(Object.entries(scenes).filter(([path]) => isWanted(path)));
  return {
    preui: those(path => early.test(path)),
    ui: those(path => !early.test(path) && !shown.test(path)),
    gallery: those(path => shown.test(path)),
  };
}

/** The parts that a view holds: those inside a view of its own belong to that one. */
export function partsOf(root: NodeDescription): NodeDescription[] {
  const parts: NodeDescription[] = [];
  const collect = (node: NodeDescription) => {
    for (const child of node.children ?? []) {
      if (child.var) parts.push(child);
      if (child.type !== 'View') collect(child);
    }
  };
  collect(root);
  return parts;
}

function checked(root: NodeDescription, path: string): NodeDescription {
  const names = partsOf(root).map(part => part.var);
  const twice = names.find((name, index) => names.indexOf(name) !== index);
  if (twice) throw new Error(`two parts are called "${twice}"`);
  for (const part of partsOf(root)) if (part.type === 'View') checked(part, path);
  return root;
}
