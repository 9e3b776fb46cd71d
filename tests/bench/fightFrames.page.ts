import type { Report } from '../../tools/bench/Figure';
import { startFight } from './game/fight';
import { measureFrames, openLawn } from './game/lawn';

/** How smoothly a fight is drawn without a graphics card. */
export async function run(report: Report) {
  const { scene, frame } = await openLawn();
  await startFight(scene);
  const { each } = await measureFrames(frame, 900);
  report('fight of 5 against 30, drawn by the processor: time from frame to frame', each, 'ms');
}
