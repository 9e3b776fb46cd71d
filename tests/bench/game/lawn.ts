import { startStage } from '#engine/browser/startStage';
import { clock, Phase } from '#engine/clock';
import type { Panel } from '#engine/controls/Panel';
import { host } from '#engine/host';
import { addresses } from '#engine/load/addresses';
import { Node } from '#engine/Node';
import { seedRandom } from '#engine/random';
import { stage } from '#engine/Stage';
import { MapFacade } from '#world/facade/MapFacade';
import { Scene } from '#world/scene/Scene';
import { whereabouts } from '#world/scene/whereabouts';
import { openMain } from '../../../src/gallery/sampleGame';
import type { Report } from '../../../tools/bench/Figure';

const sceneId = 2;
/** The lawn between the market and the pier. */
export const middle = { x: 1860, y: 4900 };

/** The main screen with an empty lawn under it, and a watch that tells what each frame's script has cost. */
export async function openLawn() {
  addresses.base = '/'; // where the game's files lie
  seedRandom(3);
  // The oldest timer is the first of each frame.
  const frame = { start: 0 };
  clock.frameLoop(1, frame, () => (frame.start = clock.stopwatch()));
  await startStage(stage, { size: () => ({ width: 720, height: 1280 }) });
  const ground = await openMain(stage);
  const facade = MapFacade.it;
  const world = ground.parent!;
  const [effects, below, numbers] = [0, 1, 2].map(() => world.addChild(new Node()));
  world.setChildIndex(below, world.getChildIndex(ground));
  facade.init(world.parent as Panel, ground, ground, effects, below, effects, numbers);
  facade.initActorPoint(middle.x, middle.y);
  const scene = new Scene(sceneId);
  whereabouts.sceneMap.set(sceneId, scene);
  whereabouts.curScene = sceneId;
  return { scene, frame };
}

/** Of so many frames, in ms: scripts in ascending order, with or without the drawing, and the time from one to the next. */
export async function measureFrames(frame: { start: number }, count: number, phase = Phase.Late) {
  const scripts: number[] = [];
  const stop = clock.each(phase, () => scripts.push(clock.stopwatch() - frame.start));
  const began = performance.now();
  while (scripts.length < count) await new Promise(requestAnimationFrame);
  const time = performance.now() - began;
  stop();
  scripts.sort((one, other) => one - other);
  const partOf = (share: number) => scripts[Math.floor(scripts.length * share)];
  return { median: partOf(0.5), p95: partOf(0.95), each: time / count };
}

/** What the card would do is done by the processor here, and is no script: the calls are made, and draw nothing. */
export function drawNothing() {
  host.query.set('r', 'webgl');
  const { prototype } = WebGL2RenderingContext;
  for (const call of ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced'] as const)
    prototype[call] = () => {};
}

/** With their drawing, as they are and on a processor four times as slow. */
export async function measureScripts(frame: { start: number }, name: string, report: Report) {
  const measure = async (title: string) => {
    const { median, p95, each } = await measureFrames(frame, 600, Phase.Draw);
    report(`${title}: median script of a frame, with drawing`, median, 'ms');
    report(`${title}: p95`, p95, 'ms');
    report(`${title}: time from frame to frame`, each, 'ms');
  };
  await measure(name);
  await globalThis.slowDown(4);
  await measure(`${name}, processor slowed down 4 times`);
  await globalThis.slowDown(1);
}
