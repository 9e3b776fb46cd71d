import { registerClass } from '#engine/scene/registry';
import type { CommandClass, Feature, FeatureViews, ProxyClass } from '../Feature';
import type { WindowClass } from '../window/ViewMgr';

const proxies = new Map<string, ProxyClass>();
const commands = new Map<string, CommandClass>();
const windows = new Map<string, WindowClass>();
const viewLoaders: (() => Promise<FeatureViews>)[] = [];

export function installFeatures(features: readonly Feature[]) {
  for (const feature of features) {
    feature.install?.();
    for (const proxy of feature.proxies ?? []) proxies.set(proxy.NAME, proxy);
    for (const command of feature.commands ?? []) commands.set(command.NAME, command);
    if (feature.views) viewLoaders.push(feature.views);
  }
}

export const proxyClass = (name: string) => proxies.get(name);
export const commandClass = (name: string) => commands.get(name);

/** A window by its `NAME`. */
export function windowClass(name: string): WindowClass {
  const type = windows.get(name);
  if (!type) throw new Error(`No window "${name}" is registered`);
  return type;
}

export const hasWindow = (name: string) => windows.has(name);

export function addViews({ windows: added = [], classes = {} }: FeatureViews) {
  for (const window of added) windows.set(window.NAME, window);
  for (const [path, type] of Object.entries(classes)) registerClass(path, type);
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
