import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { allWindowNames } from '#frame/start/registry';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { WindowArgs, WindowName } from '#frame/window/WindowArgs';

/**
 * What windows open with when they are looked at; those that need nothing are not named. A feature has its own in
 * `samples.ts` beside its windows. `null`: the window has no place over the main screen.
 */
export type WindowSamples = { [N in WindowName]?: (() => WindowArgs[N]) | null };

const files = import.meta.glob<{ samples: WindowSamples }>('../**/samples.ts', { eager: true });
const samples: WindowSamples = Object.assign({}, ...Object.values(files).map(file => file.samples));

/** All that can be opened over the main screen. */
export const windowNames = () => allWindowNames().filter(name => samples[name as WindowName] !== null) as WindowName[];

export function showWindow(name: WindowName) {
  const args = samples[name]?.();
  (openWindow as (name: string, args: unknown) => void)(name, args);
}

/** All but the main screen. */
export function closeWindows() {
  for (const name of ViewMgr.it.names.slice(1).reverse()) ViewMgr.it.popByName(name);
}

/** What still has a timer although it has gone: closed windows and destroyed nodes, by the name of their class. */
export function forgottenTimers(): string[] {
  const open = ViewMgr.it.names;
  const hasGone = (owner: object) =>
    owner instanceof BaseMediator ? !open.includes(owner.mediatorName) : owner instanceof Node && owner.destroyed;
  return clock
    .waiting()
    .filter(hasGone)
    .map(owner => owner.constructor.name);
}
