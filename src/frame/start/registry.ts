import type { ScriptClass } from '#engine/Script';
import { forgetGameClasses, registerClass } from '#engine/scene/registry';
import type { HearingCommandClass } from '#mvc/Command';
import type { Feature, FeatureViews, HigherTypes, OpenRule, ProxyClass } from '../Feature';
import type { PopUpRank } from '../window/popUpRanks';
import type { SubClass } from '../window/TabMediator';
import type { WindowClass } from '../window/ViewMgr';

const proxies = new Map<string, ProxyClass>();
const commands = new Set<HearingCommandClass>();
const openRules = new Map<number, OpenRule[0]>();
const hiddenTabs = new Map<number, () => readonly number[]>();
const rulesOfFights = new Map<number, HigherTypes['fightRules']>();
const fightHooks = new Set<() => void>();
const arrivalHooks = new Set<() => void>();
const windows = new Map<string, WindowClass>();
const popUps = new Map<string, PopUpRank>();
const mainWidgets = new Map<string, ScriptClass>();
const mainHints = new Set<HigherTypes['mainHints']>();
const redPoints = new Map<string, HigherTypes['redPoint']>();
const fightModes = new Map<number, HigherTypes['fightMode']>();
/** Tab pages by function. */
const pages: Record<number, SubClass> = {};
/** The function that shows a kind of activity (`CmdEnumActivityType`). */
const activityFns = new Map<number, number>();
const viewLoaders: (() => Promise<FeatureViews>)[] = [];

const installed = new Set<Feature>();

/** Returns those that were not known before. */
export function installFeatures(features: readonly Feature[]): readonly Feature[] {
  const added = features.filter(feature => !installed.has(feature));
  for (const feature of added) {
    installed.add(feature);
    feature.install?.();
    for (const proxy of feature.proxies ?? []) proxies.set(proxy.NAME, proxy);
    for (const command of feature.commands ?? []) commands.add(command);
    for (const [isOpen, ...fnIds] of feature.openRules ?? []) for (const fnId of fnIds) openRules.set(fnId, isOpen);
    for (const [fnId, hidden] of Object.entries(feature.hiddenTabs ?? {})) hiddenTabs.set(Number(fnId), hidden);
    for (const [type, rules] of Object.entries(feature.fights ?? {})) rulesOfFights.set(Number(type), rules);
    if (feature.beforeFight) fightHooks.add(feature.beforeFight);
    if (feature.afterArrival) arrivalHooks.add(feature.afterArrival);
    for (const [type, fnId] of Object.entries(feature.activities ?? {})) activityFns.set(Number(type), fnId);
    for (const [window, rank] of Object.entries(feature.popUps ?? {})) popUps.set(window, rank);
    if (feature.views) viewLoaders.push(feature.views);
  }
  return added;
}

let later: (() => Promise<void>) | undefined;
let joining: Promise<void> | null = null;

/** How the features that the login can do without are fetched, and join. */
export function setLaterFeatures(load?: () => Promise<void>) {
  later = load;
  joining = null;
}

/** Everybody is there then. When it fails, the next call tries again. */
export async function loadFeatures(): Promise<void> {
  joining ??= later?.() ?? Promise.resolve();
  try {
    await joining;
  } catch (error) {
    joining = null;
    throw error;
  }
}

export const proxyClass = (name: string) => proxies.get(name);
export const proxyNames = () => [...proxies.keys()];
export const commandClasses = (): Iterable<HearingCommandClass> => commands;
export const openRuleOf = (fnId: number) => openRules.get(fnId);
/** The function that shows activities of a kind; undefined when none does. */
export const activityFnOf = (type: number) => activityFns.get(type);
/** Whether a function comes and goes with activities. */
export const showsActivity = (fnId: number) => [...activityFns.values()].includes(fnId);
/** The page that shows a function as a tab of its parent's window. */
export const pageOf = (fnId: number): SubClass | undefined => pages[fnId];
export const allPages = (): Readonly<Record<number, SubClass>> => pages;
/** Of a window that opens by itself. */
export const popUpRank = (window: string) => popUps.get(window) ?? 'event';
export const allPopUps = (): Iterable<string> => popUps.keys();
/** Functions of a parent that have no tab now. */
export const hiddenTabsOf = (fnId: number): readonly number[] => hiddenTabs.get(fnId)?.() ?? [];
/** See `rulesOf`, which knows a rule for every kind. */
export const fightRules = (type: number) => rulesOfFights.get(type);
export const tellOfFight = () => {
  for (const stopWaiting of fightHooks) stopWaiting();
};
export const tellOfArrival = () => {
  for (const call of arrivalHooks) call();
};
export const mainWidget = (name: string) => mainWidgets.get(name);
export const allMainHints = (): readonly HigherTypes['mainHints'][] => [...mainHints];
/** What is particular about the screen of a kind of fight; nothing about most. */
export const fightMode = (type: number): HigherTypes['fightMode'] => fightModes.get(type) ?? {};
export const hasFightMode = (type: number) => fightModes.has(type);
export const redPointNames = () => [...redPoints.keys()];
export const redPointClass = (name: string) => redPoints.get(name);

/** A window by its `NAME`. */
export function windowClass(name: string): WindowClass {
  const type = windows.get(name);
  if (!type) throw new Error(`No window "${name}" is registered`);
  return type;
}

export const hasWindow = (name: string) => windows.has(name);
export const allWindowNames = () => [...windows.keys()];

export function addViews(views: FeatureViews) {
  for (const window of views.windows ?? []) windows.set(window.NAME, window);
  for (const [path, type] of Object.entries(views.classes ?? {})) registerClass(path, type);
  for (const [name, type] of Object.entries(views.mainWidgets ?? {})) mainWidgets.set(name, type);
  if (views.mainHints) mainHints.add(views.mainHints);
  Object.assign(pages, views.pages);
  for (const type of views.redPoints ?? []) redPoints.set(type.NAME, type);
  for (const [type, mode] of Object.entries(views.fights ?? {})) fightModes.set(Number(type), mode);
}

let loading: Promise<void> | null = null;

/**
 * Fetches the features that follow, then the windows and scripts of all. Begun while the login screen stands, awaited
 * before the game.
 */
export function loadViews(): Promise<void> {
  loading ??= loadAll().catch(error => {
    loading = null; // the next call tries again
    throw error;
  });
  return loading;
}

async function loadAll() {
  await loadFeatures();
  await Promise.all(viewLoaders.map(async load => addViews(await load())));
}

/** For tests: as if no feature had ever been installed. */
export function forgetFeatures() {
  for (const known of [
    proxies,
    commands,
    openRules,
    activityFns,
    popUps,
    hiddenTabs,
    rulesOfFights,
    fightHooks,
    arrivalHooks,
    windows,
    mainWidgets,
    mainHints,
    redPoints,
    fightModes,
  ])
    known.clear();
  for (const fnId of Object.keys(pages)) delete pages[Number(fnId)];
  installed.clear();
  setLaterFeatures();
  viewLoaders.length = 0;
  loading = null;
  forgetGameClasses();
}
