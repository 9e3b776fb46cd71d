import type { EInsType } from '#combat/enums';
import type { FightRules } from '#combat/FightRules';
import type { ScriptClass } from '#engine/Script';
import type { NodeClass } from '#engine/scene/registry';
import type { InsArg } from '#instance/ins/InsArg';
import type { HearingCommandClass } from '#mvc/Command';
import type { Occasions } from '#player/redpoint/Checks';
import type { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import type { FightMode } from '#view/instance/FightMode';
import type { MainWidgets } from '#view/main/MainViewUIExt';
import type { BaseProxy } from './BaseProxy';
import type { PopUpRank } from './window/popUpRanks';
import type { SubClass } from './window/TabMediator';
import type { WindowClass } from './window/ViewMgr';
import type { WindowName } from './window/WindowArgs';

export interface ProxyClass {
  new (name: string): BaseProxy;
  readonly NAME: string;
}

export interface RedPointClass {
  new (): RPBaseCtrl;
  /** Its place among the others: see `redPointOrder`. */
  readonly NAME: string;
  /** Its methods that look again, and at what each does. */
  readonly checks?: Readonly<Record<string, Occasions>>;
}

/** What else must hold of functions that the server has opened. */
export type OpenRule = [isOpen: (fnId: number) => boolean | undefined, ...fnIds: number[]];

/** With what the next instance opens, when one of this kind leads to another; nothing when it cannot. */
export type FollowUp = (ext: { insId: number; refId: number }) => InsArg | null;

/** What a feature shows and marks: everything that only somebody who plays needs. */
export interface FeatureViews {
  /** Opened by their `NAME`. */
  windows?: readonly WindowClass[];
  /** By `EFnId`: each is a tab in the window of the function's parent, and a jump to the function leads there. */
  pages?: Readonly<Record<number, SubClass>>;
  /** Classes that scenes name by path. */
  classes?: Record<string, NodeClass | ScriptClass>;
  /** Scripts of the parts that the main screen keeps for features. */
  mainWidgets?: MainWidgets;
  redPoints?: readonly RedPointClass[];
  /** The screens of its kinds of fights; their rules stand in the feature. */
  fights?: { readonly [T in EInsType]?: FightMode };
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
  /** Who judges in its kinds of fights, what stands over heroes, what follows. */
  fights?: { readonly [T in EInsType]?: FightRules };
  /** The player begins a fight alone: whoever waits for others in his name stops. */
  beforeFight?: () => void;
  views?: () => Promise<FeatureViews>;
  /** Before any proxy is made: offers services to the layers below, by `provide`. */
  install?: () => void;
}
