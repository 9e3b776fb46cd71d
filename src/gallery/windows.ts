import { clock } from '#engine/clock';
import { Button } from '#engine/controls/Button';
import { Node } from '#engine/Node';
import { answering } from '#engine/Pointer';
import { allWindowNames } from '#frame/start/registry';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { WindowArgs, WindowName } from '#frame/window/WindowArgs';

/**
 * What windows open with when they are looked at; those that need nothing are not named. A feature has its own in
 * `samples.ts` beside its windows. A window that looks different each time has a sample for each look, with a word behind
 * its name. `null`: the window has no place over the main screen.
 */
export type WindowSamples = { [N in WindowName]?: (() => WindowArgs[N]) | null } & {
  [N in WindowName as `${N} ${string}`]?: () => WindowArgs[N];
};

/** A window, or another look of it. */
export type Sample = WindowName | `${WindowName} ${string}`;

const files = import.meta.glob<{ samples: WindowSamples }>('../**/samples.ts', { eager: true });
const samples: Record<string, (() => unknown) | null> = Object.assign(
  {},
  ...Object.values(files).map(file => file.samples),
);

/** All that can be opened over the main screen. */
export const windowNames = () => allWindowNames().filter(name => samples[name] !== null) as WindowName[];

/** The same, and their other looks. */
export const sampleNames = () =>
  [...windowNames(), ...Object.keys(samples).filter(name => name.includes(' '))] as Sample[];

export const windowOf = (sample: Sample) => sample.split(' ')[0];

export const showWindow = (sample: Sample) =>
  (openWindow as (name: string, args: unknown) => void)(windowOf(sample), samples[sample]?.());

/** All but the main screen. */
export function closeWindows() {
  for (const name of ViewMgr.it.names.slice(1).reverse()) ViewMgr.it.popByName(name);
}

/** Buttons of an open window, with all its pages, that do nothing when they are tapped. */
export function deafButtons(sample: Sample): string[] {
  const deaf: string[] = [];
  const look = (node: Node) => {
    if (node instanceof Button && node.visible && node.mouseEnabled && !answering(node))
      deaf.push(node.varName || node.name || node.skin);
    for (const child of node.nodes) look(child);
  };
  const window = ViewMgr.it.getMediator(windowOf(sample)) as BaseMediator | null;
  if (window) look(window.view);
  return deaf;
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
