import { startStage } from '#engine/browser/startStage';
import { clock, Phase } from '#engine/clock';
import { stage } from '#engine/Stage';
import { openMaps } from '../../src/gallery/entries/island';
import type { Report } from '../../tools/bench/Figure';

/** Design pixels a frame; heroes walk at half of this. */
const speed = 9;
const counted = 900;

/** The window moves in a wide circle over the islands, so that ground and things come and go all the time. */
export async function run(report: Report) {
  document.head.append(Object.assign(document.createElement('base'), { href: '/' })); // where the game's files lie
  await startStage(stage, { size: () => ({ width: 720, height: 1280 }) });
  const panel = await openMaps(stage, 2);
  const frames: number[] = [];
  const scripts: number[] = [];
  let [angle, start] = [0, 0];
  const walk = () => {
    start = performance.now();
    angle += speed / 1700;
    panel.scrollTo(2700 + 1700 * Math.cos(angle), 2500 + 1700 * Math.sin(angle));
  };
  clock.frameLoop(1, frames, walk);
  clock.each(Phase.Late, () => scripts.push(performance.now() - start));
  for (let last = await nextFrame(); frames.length < counted + 60; ) {
    const now = await nextFrame();
    frames.push(now - last);
    last = now;
  }
  clock.clearAll(frames);
  const intervals = frames.slice(60);
  const sorted = scripts.slice(60).sort((one, other) => one - other);
  report(
    'map scrolling: time from frame to frame',
    intervals.reduce((sum, each) => sum + each) / intervals.length,
    'ms',
  );
  const late = intervals.filter(each => each > 25).length;
  report('map scrolling: frames that came late', (100 * late) / intervals.length, '%');
  report('map scrolling: median script of a frame', sorted[sorted.length >> 1], 'ms');
  report('map scrolling: script of 99 in 100 frames', sorted[Math.floor(sorted.length * 0.99)], 'ms');
  report('map scrolling: slowest script of a frame', sorted.at(-1)!, 'ms');
}

const nextFrame = () => new Promise<number>(requestAnimationFrame);
