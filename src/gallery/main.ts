import 'pixi.js/unsafe-eval';
import { startHost } from '#engine/browser/startHost';
import { startStage } from '#engine/browser/startStage';
import { host } from '#engine/host';
import { idle } from '#engine/idle';
import { findSight, shownTexts } from '#engine/inspect';
import { type Stage, stage } from '#engine/Stage';
import { smallPicture } from './smallPicture';

/** One thing to look at. */
export interface Entry {
  name: string;
  show(stage: Stage): void | Promise<void>;
}

declare global {
  /** For browser tests: the names of all entries on the list, and the name of the one that stands complete. */
  var gallery: string[];
  var shown: string | undefined;
  /** Clears the stage of one scene for another, which spares a new page, and returns its small picture. */
  var showScene: (name: string) => Promise<string>;
}

/** A file of entries: exported one by one, in lists, or given by a function `list`. */
type EntryFile = { list?: () => Promise<Entry[]> } & Record<string, unknown>;

startHost();
const files = Object.values(import.meta.glob<EntryFile>('./entries/*.ts', { eager: true }));
const listed = await Promise.all(files.map(file => file.list?.() ?? []));
const entries = [...files.flatMap(file => Object.values(file).flat()), ...listed.flat()].filter(isEntry);

function isEntry(value: unknown): value is Entry {
  return typeof (value as Entry | undefined)?.show === 'function';
}

const wanted = host.query.get('entry');
if (wanted === null) listEntries();
else await showEntry(wanted);

function listEntries() {
  const main = document.createElement('main');
  const list = document.createElement('ul');
  for (const { name } of entries) {
    const link = document.createElement('a');
    link.href = `?${new URLSearchParams({ ...Object.fromEntries(host.query), entry: name })}`;
    link.textContent = name;
    const item = document.createElement('li');
    item.append(link);
    list.append(item);
  }
  main.append(list);
  document.body.append(main);
  globalThis.gallery = entries.map(entry => entry.name);
}

async function showEntry(name: string) {
  host.globals.game = { find: findSight, texts: shownTexts, idle, windows: () => [] };
  await startStage(stage, { size: () => ({ width: 720, height: 1280 }) });
  await showOn(name);
  globalThis.showScene = async next => {
    for (const node of [...stage.nodes]) node.destroy();
    await showOn(next);
    await idle();
    return smallPicture().toDataURL();
  };
}

async function showOn(name: string) {
  const entry = entries.find(each => each.name === name);
  if (!entry) throw new Error(`The gallery has no entry "${name}"`);
  document.title = name;
  await entry.show(stage);
  globalThis.shown = name;
}
