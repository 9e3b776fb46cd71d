import 'pixi.js/unsafe-eval';
import { startStage } from '#engine/browser/startStage';
import { host } from '#engine/host';
import { idle } from '#engine/idle';
import { findSight, shownTexts } from '#engine/inspect';
import { type Stage, stage } from '#engine/Stage';
import { smallPicture } from './smallPicture';

/** Something to look at that is no window: it has the stage for itself, without the game around it. */
export interface Entry {
  name: string;
  show(stage: Stage): void | Promise<void>;
}

declare global {
  /** For browser tests: the name of the entry that stands complete. */
  var shown: string | undefined;
  /** Clears the stage of one scene for another, which spares a new page, and returns its small picture. */
  var showScene: (name: string) => Promise<string>;
}

/** A file of entries: exported one by one, in lists, or given by a function `list`. */
type EntryFile = { list?: () => Promise<Entry[]> } & Record<string, unknown>;

const isEntry = (value: unknown): value is Entry => typeof (value as Entry | undefined)?.show === 'function';

export async function allEntries(): Promise<Entry[]> {
  const files = Object.values(import.meta.glob<EntryFile>('./entries/*.ts', { eager: true }));
  const listed = await Promise.all(files.map(file => file.list?.() ?? []));
  return [...files.flatMap(file => Object.values(file).flat()), ...listed.flat()].filter(isEntry);
}

export async function showEntry(first: string) {
  const entries = await allEntries();
  const show = async (name: string) => {
    const entry = entries.find(each => each.name === name);
    if (!entry) throw new Error(`The gallery has no entry "${name}"`);
    document.title = name;
    await entry.show(stage);
    globalThis.shown = name;
  };
  host.globals.game = { find: findSight, texts: shownTexts, idle, windows: () => [] };
  await startStage(stage, { size: () => ({ width: 720, height: 1280 }) });
  await show(first);
  globalThis.showScene = async next => {
    for (const node of [...stage.nodes]) node.destroy();
    await show(next);
    await idle();
    return smallPicture().toDataURL();
  };
}
