import type { ScriptClass } from '#engine/Script';
import type { NodeClass } from '#engine/scene/registry';
import type { SimpleCommand } from '#mvc/Command';
import type { BaseProxy } from './BaseProxy';
import type { CommandName } from './start/commandBindings';
import type { WindowClass } from './window/ViewMgr';

export interface ProxyClass {
  new (name: string): BaseProxy;
  readonly NAME: string;
}

export interface CommandClass {
  new (): SimpleCommand;
  readonly NAME: CommandName;
}

/** What a feature shows: windows, opened by their `NAME`, and the classes that scenes name by path. */
export interface FeatureViews {
  windows?: readonly WindowClass[];
  classes?: Record<string, NodeClass | ScriptClass>;
}

/**
 * What a feature adds to the client; listed in `src/features.ts`. Proxies and commands are there from the start and stay
 * thin. The views are a chunk of their own, fetched while the login screen stands.
 */
export interface Feature {
  proxies?: readonly ProxyClass[];
  commands?: readonly CommandClass[];
  views?: () => Promise<FeatureViews>;
  /** Fills in `services` and the like, before any proxy is made. */
  install?: () => void;
}
