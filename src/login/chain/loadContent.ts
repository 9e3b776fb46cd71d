import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { addresses } from '#engine/load/addresses';
import { files } from '#engine/load/files';
import type { AtlasTable, NextFiles, SceneFile, VersionTable } from '#engine/load/formats';
import { loader } from '#engine/load/Loader';
import { random } from '#engine/random';
import { addScenes } from '#engine/scene/scenes';
import { SysLog } from '#frame/log/loggers';
import { isMiniGame, isNative } from '#frame/settings/ClientConst';
import { loadFeatures, loadViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { ELogEventStatusType, ELogEventType } from '../events/ELogEventType';
import { LogEventMgr } from '../events/LogEventMgr';

const retryDelay = 1000;

/** Before the next try. Who sees the login screen already is told why it takes so long. */
async function rest(): Promise<void> {
  if (ViewMgr.it.getTop()) UIUtil.showTips(Lang.w3, false);
  await pause();
  await reloadIfRenewed();
}

const pause = () => new Promise<void>(resolve => clock.after(retryDelay, resolve));

/** The table of versions as it was when this page began. */
let versions = '';

/**
 * A server that has been renewed may have neither the files nor the code that this page asks for: the new page does. False
 * while nobody answers.
 */
export async function reloadIfRenewed(): Promise<boolean> {
  if (!versions || isNative || isMiniGame) return true;
  const table = await loader.load<VersionTable>(`version.json?v=${random()}`, { type: 'json', keep: false });
  if (table && (JSON.stringify(table) !== versions || (await isCodeGone()))) host.reload();
  return !!table;
}

/** For whoever has lost his line, perhaps to a server that is being renewed at this moment. */
export async function reloadOnceRenewed() {
  while (!(await reloadIfRenewed())) await pause();
}

const isCodeGone = () =>
  fetch(import.meta.url, { method: 'HEAD', cache: 'no-store' }).then(
    ({ status }) => status === 404,
    () => false,
  );

/** Nothing can be shown without it, so it is asked for until it comes. */
async function loadForSure<T>(path: string, onFail = () => {}): Promise<T> {
  for (;;) {
    const content = await loader.load<T>(path, { type: 'json', keep: false });
    if (content) return content;
    onFail();
    await rest();
  }
}

interface EarlyVersions {
  path: string;
  base: string;
  table: Promise<VersionTable | null>;
}

let early: EarlyVersions | null = null;

/** The table of versions mostly lies beside the page, so it comes while the configuration says where it lies. */
export function askForVersions() {
  if (isNative || isMiniGame) return;
  const path = `version.json?v=${random()}`;
  early = { path, base: addresses.base, table: loader.load<VersionTable>(path, { type: 'json', keep: false }) };
}

/** Which version of each file is the present one. Returns the address that told. */
export async function loadVersions(): Promise<string> {
  const asked = early?.base === addresses.base ? early : null;
  const path = asked?.path ?? `version.json?v=${random()}`;
  early = null;
  const table = (await asked?.table) ?? (await loadForSure<VersionTable>(path));
  versions = JSON.stringify(table);
  addresses.setVersions(table);
  return path;
}

/** Which picture lies in which atlas. */
export async function loadAtlasTable(): Promise<string> {
  const path = 'fileconfig.json';
  addresses.setAtlases(await loadForSure<AtlasTable>(path));
  return path;
}

/** Adds a file's scenes to those that screens are built from. Returns what to do once everybody has been told. */
export async function loadScenes(path: 'preui.json' | 'ui.json'): Promise<() => void> {
  const type = path === 'ui.json' ? ELogEventType.LoadingUi : ELogEventType.LoadingPreUi;
  const fail = () => LogEventMgr.sendClientEvent(type, null, ELogEventStatusType.Failed);
  addScenes(await loadForSure<SceneFile>(path, fail));
  return () => {
    LogEventMgr.sendClientEvent(type);
    SysLog.log(`${path}加载完成`);
  };
}

let next: Promise<NextFiles> | null = null;

/** Native shells and mini-game hosts keep files themselves. */
const nextFiles = () => (next ??= loadNext());

async function loadNext(): Promise<NextFiles> {
  const isOurs = !isNative && !isMiniGame && addresses.has('next.json');
  const found = isOurs ? await loader.load<NextFiles>('next.json', { type: 'json', keep: false }) : null;
  files.know(found?.texts ?? {});
  return found ?? { island: [], later: [], texts: {} };
}

let ahead: Promise<void> | null = null;

/** What the first island needs comes into the browser's cache. */
export const fetchAhead = (): Promise<void> => (ahead ??= fetchNext());

async function fetchNext() {
  const { island, later } = await nextFiles();
  await files.fetchAhead(island);
  await files.fetchAhead(later, 1); // these are large, and whoever sets sail meanwhile needs the line himself
}

const group = 'island';
/** In ms; by then the island holds what it shows. */
const longestWay = 15_000;

/** While the server answers, pictures and maps of the first island are unpacked, so that it stands at once. */
export async function unpackAhead() {
  const { island } = await nextFiles();
  const shown = island.filter(path => /\.(atlas|sk)$|^res\/map\//.test(path));
  void loader.load(shown, { group, priority: 2 });
  clock.after(longestWay, () => loader.clearGroup(group));
}

let gameLoads: Promise<unknown> = Promise.resolve();

/**
 * What the present login has begun to load. After a lost connection the progress bar counts the loads of the login before
 * as well, so the way into the game waits for these themselves.
 */
export const beginGameLoads = (...loads: Promise<void>[]) => void (gameLoads = Promise.all(loads));
export const gameLoadsEnded = () => gameLoads;

// Each table is read once, by whoever needs it first: without one of them a player would be lost in the game until he
// reloads the page. So he waits before it.

export async function loadFirstTables() {
  for (await RefLoader.it.loadPreRef(); RefLoader.it.lacksPreRef; await RefLoader.it.loadPreRef()) await rest();
}

export async function loadMainTables() {
  while (!(await RefLoader.it.fetchMainRef())) await rest();
  await RefLoader.it.loadMainRef();
}

/** The code of all screens. */
export const loadAllViews = () => insist(loadViews);
/** The code of all features, but for their screens. */
export const loadAllFeatures = () => insist(loadFeatures);

async function insist(load: () => Promise<void>) {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      SysLog.error('界面代码加载失败', error);
      await rest();
    }
  }
}
