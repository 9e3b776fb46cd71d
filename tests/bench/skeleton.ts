/*
 * Times the posing of 120 animated skeletons without a browser. Skeleton files and an atlas are
 * made up in memory and served to the loader before any skeleton asks for them. Once all are
 * playing, the clock is stepped by hand, and the time of each step goes into a sorted list from
 * which two figures are read.
 */
import '#engine/headless';
import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import type { AtlasFile, SkeletonFile } from '#engine/load/formats';
import { serveFiles } from '#engine/load/testFiles';
import { Stage } from '#engine/Stage';
import type { Report } from '../../tools/bench/Figure';

const actors = 120;
const files = 12;

/** A busy battle's figures: 8 to 12 slots each, all playing and going from one animation to another. */
export async function run(report: Report) {
  const contents: Record<string, unknown> = { 'a.atlas': atlas, 'a.webp': { width: 64, height: 64 } };
  // Slot counts run from 8 to 12 and begin again: file 4 has 12, file 5 has 8.
  for (let number = 0; number < files; number++) contents[`${number}.sk`] = figure(8 + (number % 5));
  serveFiles(contents);
  const stage = new Stage();
  const skeletons = Array.from({ length: actors }, (_, index) => {
    const skeleton = stage.addChild(new Skeleton());
    skeleton.load(`${index % files}.sk`);
    return skeleton;
  });
  // Gives the pending loads a turn to finish; the check below relies on it.
  await new Promise(resolve => setImmediate(resolve));
  if (skeletons.some(({ isPlaying }) => !isPlaying)) throw new Error('Some figures stand still');

  const frames: number[] = [];
  for (let frame = 0; frame < 1200; frame++) {
    const start = performance.now();
    // Four skeletons are told to play in a frame, 30 apart: frame 31 takes 1, 31, 61 and 91.
    for (let index = frame % 30; index < actors; index += 30) skeletons[index].play(names[(frame + index) % 3]);
    clock.step();
    // The first 200 frames are left out as warm-up, which leaves 1000.
    if (frame >= 200) frames.push(performance.now() - start);
  }
  frames.sort((one, other) => one - other);
  report('pose 120 skeletons, median frame', frames[frames.length / 2], 'ms');
  // Index 950 of 1000. Another number of frames must keep both indices whole, or the lookup gives
  // undefined.
  report('pose 120 skeletons, 95th of 100 frames', frames[frames.length * 0.95], 'ms');
  stage.destroy();
}

const names = ['idle', 'move', 'attack'];
const atlas: AtlasFile = { image: 'a.webp', resolution: 2, frames: { part: { x: 0, y: 0, width: 32, height: 32 } } };

function figure(slots: number): SkeletonFile {
  const bones = Array.from({ length: slots }, (_, index) => ({
    name: `bone${index}`,
    parent: index ? `bone${index >> 1}` : undefined,
    x: index * 3,
    y: -10,
  }));
  // First and last keys are equal, so the movement closes on itself. The peak comes later for
  // higher bones, at 410 for bone 11, still within the 900.
  const swing = (index: number) => ({
    angle: [
      [0, -20],
      [300 + index * 10, 20],
      [900, -20],
    ] as [number, number][],
    y: [
      [0, 0],
      [450, -5],
      [900, 0],
    ] as [number, number][],
  });
  return {
    atlases: ['a.atlas'],
    bounds: { x: -30, y: -100, width: 60, height: 100 },
    bones,
    slots: bones.map(({ name }) => ({ name, bone: name, image: 'part' })),
    animations: names.map(name => ({
      name,
      duration: 900,
      bones: Object.fromEntries(bones.map((bone, index) => [bone.name, swing(index)])),
    })),
  };
}
