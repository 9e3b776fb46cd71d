import type { ScriptClass } from '#engine/Script';
import type { NodeClass } from '#engine/scene/registry';
import type { HearingCommandClass } from '#mvc/Command';
import type { BaseProxy } from './BaseProxy';
import type { PopUpRank } from './window/popUpRanks';
import type { SubClass } from './window/TabMediator';
import type { WindowClass } from './window/ViewMgr';
import type { WindowName } from './window/WindowArgs';

export interface ProxyClass {
  new (name: string): BaseProxy;
  readonly NAME: string;
}

/**
 * What features say in terms of higher layers, which the frame only keeps for them. Empty here: whoever owns such a type
 * adds it, in its own file, with `declare module '#frame/Feature' { interface HigherTypes { fightMode: FightMode } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled from outside
export interface HigherTypes {}

/** What else must hold of functions that the server has opened. */
export type OpenRule = [isOpen: (fnId: number) => boolean | undefined, ...fnIds: number[]];

/** What a feature shows and marks: everything that only somebody who plays needs. */
export interface FeatureViews {
  /** Opened by their `NAME`. */
  windows?: readonly WindowClass[];
  /** By `EFnId`: each is a tab in the window of the function's parent, and a jump to the function leads there. */
  pages?: Readonly<Record<number, SubClass>>;
  /** Classes that scenes name by path. */
  classes?: Record<string, NodeClass | ScriptClass>;
  /** Scripts of the parts that the main screen keeps for features. */
  mainWidgets?: HigherTypes['mainWidgets'];
  /** At which news the main screen shows one that calls the player: see `src/view/guild/views.ts`. */
  mainHints?: HigherTypes['mainHints'];
  redPoints?: readonly HigherTypes['redPoint'][];
  /** By `EInsType`: the screens of its kinds of fights; their rules stand in the feature. */
  fights?: Readonly<Record<number, HigherTypes['fightMode']>>;
}

/**
 * What the client must know of a feature. It stands in the feature's own `feature.ts`, a line each, and nowhere else:
 *
 *     export const mountFeature: Feature = {
 *       proxies: [MountProxy],
 *       commands: [MountCmd],
 *       openRules: [[() => MountProxy.re.hasStable, EFnId.MountRein]],
 *       views: async () => (await import('#view/mount/views')).default,
 *       install() {
 *         provide('items', { countOf: refId => MountProxy.re.getCount(refId) });
 *       },
 *     };
 *
 * All but the views is there from the start and stays thin. The views are a chunk of their own, fetched while the login
 * screen stands.
 */
export interface Feature {
  /** Their order is that of `proxyOrder`. */
  proxies?: readonly ProxyClass[];
  /** What each hears, and does then, is its class's `hears`. */
  commands?: readonly HearingCommandClass[];
  /**
   * By `CmdEnumActivityType`: the function (`EFnId`) that shows activities of this kind. It is open while there is one, if
   * no rule of its own says otherwise, and its window comes back anew with each change.
   */
  activities?: Readonly<Record<number, number>>;
  openRules?: readonly OpenRule[];
  /**
   * Its windows that open by themselves, and how urgent each is. They come up through one queue, to which the feature
   * hands them whenever it has something to tell: `TaskRun.getInstance().addObject('OnHookDialog', earnings)`. Each has a
   * row in `TaskQueueRef`. What is no window of its own, or must not wait for peace, goes to `PopUps.it.add` as it is.
   */
  popUps?: { readonly [N in WindowName]?: PopUpRank };
  /** By parent (`EFnId`): which of its functions have no tab now, whatever is open. */
  hiddenTabs?: Readonly<Record<number, () => readonly number[]>>;
  /** By `EInsType`: who judges in its kinds of fights, what stands over heroes, what follows. */
  fights?: Readonly<Record<number, HigherTypes['fightRules']>>;
  /** The player begins a fight alone: whoever waits for others in his name stops. */
  beforeFight?: () => void;
  /** The player has come to his island and looked around: what waits for him may call. */
  afterArrival?: () => void;
  views?: () => Promise<FeatureViews>;
  /** Before any proxy is made: offers services to the layers below, by `provide`. */
  install?: () => void;
}
