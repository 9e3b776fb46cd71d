import type { EInsType } from '#combat/enums';
import type { ScriptClass } from '#engine/Script';
import { forgetGameClasses, registerClass } from '#engine/scene/registry';
import type { HearingCommandClass } from '#mvc/Command';
import type { Feature, FeatureViews, FollowUp, OpenRule, ProxyClass, RedPointClass } from '../Feature';
import type { WindowClass } from '../window/ViewMgr';

const proxies = new Map<string, ProxyClass>();
const commands = new Set<HearingCommandClass>();
const openRules = new Map<number, OpenRule[0]>();
const followUps = new Map<number, FollowUp>();
const windows = new Map<string, WindowClass>();
const mainWidgets = new Map<string, ScriptClass>();
const redPoints = new Map<string, RedPointClass>();
const viewLoaders: (() => Promise<FeatureViews>)[] = [];

export function installFeatures(features: readonly Feature[]) {
  for (const feature of features) {
    feature.install?.();
    for (const proxy of feature.proxies ?? []) proxies.set(proxy.NAME, proxy);
    for (const command of feature.commands ?? []) commands.add(command);
    for (const [isOpen, ...fnIds] of feature.openRules ?? []) for (const fnId of fnIds) openRules.set(fnId, isOpen);
    for (const [type, next] of Object.entries(feature.followUps ?? {})) followUps.set(Number(type), next);
    if (feature.views) viewLoaders.push(feature.views);
  }
}

export const proxyClass = (name: string) => proxies.get(name);
export const proxyNames = () => [...proxies.keys()];
export const commandClasses = (): Iterable<HearingCommandClass> => commands;
export const openRuleOf = (fnId: number) => openRules.get(fnId);
export const followUpOf = (type: EInsType) => followUps.get(type);
export const mainWidget = (name: string) => mainWidgets.get(name);
export const redPointClass = (name: string) => redPoints.get(name);

/** A window by its `NAME`. */
export function windowClass(name: string): WindowClass {
  const type = windows.get(name);
  if (!type) throw new Error(`No window "${name}" is registered`);
  return type;
}

export const hasWindow = (name: string) => windows.has(name);

export function addViews(views: FeatureViews) {
  for (const window of views.windows ?? []) windows.set(window.NAME, window);
  for (const [path, type] of Object.entries(views.classes ?? {})) registerClass(path, type);
  for (const [name, type] of Object.entries(views.mainWidgets ?? {})) mainWidgets.set(name, type);
  for (const type of views.redPoints ?? []) redPoints.set(type.NAME, type);
}

let loading: Promise<void> | null = null;

/** Fetches the windows and scripts of all features. Begun while the login screen stands, awaited before the game. */
export function loadViews(): Promise<void> {
  loading ??= Promise.all(viewLoaders.map(async load => addViews(await load()))).then(
    () => {},
    error => {
      loading = null; // the next call tries again
      throw error;
    },
  );
  return loading;
}

/** For tests: as if no feature had ever been installed. */
export function forgetFeatures() {
  for (const known of [proxies, commands, openRules, followUps, windows, mainWidgets, redPoints]) known.clear();
  viewLoaders.length = 0;
  loading = null;
  forgetGameClasses();
}
