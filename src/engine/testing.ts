import './headless';
import { stopAllPlaying } from './animation/player';
import { clock } from './clock';
import { onError } from './errors';
import { loader } from './load/Loader';
import { sheets } from './load/pictures';
import type { Node } from './Node';
import { seedRandom } from './random';
import { Stage, setStage, stage } from './Stage';
import { sounds } from './sound/Sounds';
import { stopAllTweens, tweenedTargets } from './tween/registry';

/** A fresh stage, clock and chance, and no file loaded, for one test; errors of handlers and timers make the next `pass` fail. */
export function freshStage(width = 720, height = 1280): Stage {
  clock.reset();
  stopAllTweens();
  stopAllPlaying();
  seedRandom(1);
  loader.reset();
  sounds.stopAll();
  setStage(new Stage(width, height));
  errors.length = 0;
  onError(error => errors.push(error));
  return stage;
}

const errors: unknown[] = [];

/** Whoever waits for what is there goes on. */
export const turn = () => new Promise<void>(resolve => setImmediate(resolve));

/** Lets time pass frame by frame; promises settle in between. */
export async function pass(ms = 1000 / 60) {
  await turn();
  for (let left = ms; left > 1e-6; left -= 1000 / 60) {
    clock.step(Math.min(left, 1000 / 60));
    await turn();
  }
  if (errors.length) throw errors.shift();
}

/** A tap in the middle of a node, by way of the stage: what lies above it catches it. */
export function tap(node: Node) {
  const { x, y } = node.toGlobal({ x: node.width / 2, y: node.height / 2 });
  stage.input.down(x, y);
  stage.input.up(x, y);
}

/** A drag in steps, a frame each. */
export async function drag(node: Node, byX: number, byY: number, steps = 5) {
  const { x, y } = node.toGlobal({ x: node.width / 2, y: node.height / 2 });
  stage.input.down(x, y);
  for (let step = 1; step <= steps; step++) {
    stage.input.move(x + (byX * step) / steps, y + (byY * step) / steps);
    await pass();
  }
  stage.input.up(x + byX, y + byY);
}

/** What runs or waits at this moment. */
export const census = () => ({
  timers: clock.waiting(),
  tweens: tweenedTargets(),
  probes: probes.map(probe => probe()),
});

const probes: (() => readonly unknown[])[] = [];

/** Other things that must be let go: textures in use, playing sounds, bindings. The probe lists those that are held. */
export const watchForLeaks = (probe: () => readonly unknown[]) => void probes.push(probe);

watchForLeaks(() => sheets.inUse().map(({ path }) => path));

/** Fails when something that `run` began outlives it. */
export async function expectNoLeaks(run: () => void | Promise<void>) {
  const before = census();
  await run();
  await pass(50);
  const after = census();
  const left = [
    ...after.timers.filter(owner => !before.timers.includes(owner)).map(owner => `timer of ${nameOf(owner)}`),
    ...after.tweens.filter(target => !before.tweens.includes(target)).map(target => `tween of ${nameOf(target)}`),
    ...after.probes.flatMap((held, index) => held.filter(each => !before.probes[index]?.includes(each)).map(nameOf)),
  ];
  if (left.length) throw new Error(`Left behind: ${left.join(', ')}`);
}

const nameOf = (thing: unknown): string =>
  typeof thing === 'object' && thing
    ? `${thing.constructor.name} ${(thing as { name?: string }).name ?? ''}`.trim()
    : String(thing);
