import { addresses } from '#engine/load/addresses';
import { files } from '#engine/load/files';
import type { SceneFile } from '#engine/load/formats';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { addScenes } from '#engine/scene/scenes';
import { fonts } from '#engine/text/fonts';

const read = async <T>(path: string): Promise<T> => JSON.parse((await files.read(path, 'text')) ?? '{}') as T;

export const readScenes = () =>
  Promise.all(['preui.json', 'ui.json', 'gallery.json'].map(path => read<SceneFile>(path)));

let opening: Promise<void> | undefined;

/** Brings pictures, fonts and scenes, as the login does, once for a page. */
export const openContent = () => (opening ??= open());

async function open() {
  addresses.setVersions(await read('version.json'));
  addresses.setAtlases(await read('fileconfig.json'));
  fonts.default = 'BenmoJianzi';
  fonts.setFallback('BenmoJianzi', 'Reading');
  await Promise.all(['BenmoJianzi', 'Reading'].map(name => fonts.load(`res/ttf/${name}.ttf`, name)));
  for (const scenes of await readScenes()) addScenes(scenes);
}

/** Puts a view over the whole screen. */
export const fill = <T extends Node>(stage: Stage, view: T): T =>
  stage.addChild(Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 }));
