import '#engine/controls';
import { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { buildNode } from '#engine/scene/build';
import { sceneOf } from '#engine/scene/scenes';
import type { Entry } from '../bareStage';
import { fill, openContent, readScenes } from '../openContent';

/** Every scene as it is described, without the code behind it. */
export async function list(): Promise<Entry[]> {
  return (await readScenes())
    .flatMap(file => Object.entries(file))
    .filter(([, root]) => root.children?.length)
    .map(([path]) => ({ name: path, show: stage => showScene(stage, path) }));
}

async function showScene(stage: Stage, path: string) {
  await openContent();
  const view = buildNode(sceneOf(path), path);
  fill(stage, new Node()).addChild(view);
  if (view.width < stage.width) Object.assign(view, { centerX: 0, centerY: 0 });
}
