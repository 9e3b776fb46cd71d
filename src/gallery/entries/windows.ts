import '#engine/controls';
import { Image } from '#engine/controls/Image';
import { addresses } from '#engine/load/addresses';
import { files } from '#engine/load/files';
import type { SceneFile } from '#engine/load/formats';
import { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { buildNode } from '#engine/scene/build';
import { addScenes, sceneOf } from '#engine/scene/scenes';
import { fonts } from '#engine/text/fonts';
import type { Entry } from '../main';

const sceneFiles = ['preui.json', 'ui.json', 'gallery.json'];

const read = async <T>(path: string): Promise<T> => JSON.parse((await files.read(path, 'text')) ?? '{}') as T;

let opening: Promise<void> | undefined;

/** Brings the sample game's pictures, fonts and scenes, as the login does, once for a page. */
export const openSampleGame = () => (opening ??= open());

async function open() {
  addresses.setVersions(await read('version.json'));
  addresses.setAtlases(await read('fileconfig.json'));
  fonts.default = 'BenmoJianzi';
  fonts.setFallback('BenmoJianzi', 'Reading');
  await Promise.all(['BenmoJianzi', 'Reading'].map(name => fonts.load(`res/ttf/${name}.ttf`, name)));
  for (const file of sceneFiles) addScenes(await read<SceneFile>(file));
}

/** Puts a view over the whole screen. */
export const fill = <T extends Node>(stage: Stage, view: T): T =>
  stage.addChild(Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 }));

/** The veil behind a dialog. */
export const dim = (stage: Stage, alpha: number) =>
  fill(stage, Object.assign(new Image(), { skin: 'ui/jgg/veil.png', alpha }));

/** Every scene as it is described, without the code behind it. */
export async function list(): Promise<Entry[]> {
  const files = await Promise.all(sceneFiles.map(path => read<SceneFile>(path)));
  return files
    .flatMap(file => Object.entries(file))
    .filter(([, root]) => root.children?.length)
    .map(([path]) => ({ name: path, show: stage => showScene(stage, path) }));
}

async function showScene(stage: Stage, path: string) {
  await openSampleGame();
  const view = buildNode(sceneOf(path), path);
  fill(stage, new Node()).addChild(view);
  if (view.width < stage.width) Object.assign(view, { centerX: 0, centerY: 0 });
}
