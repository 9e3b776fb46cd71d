import type { Report } from '../../tools/bench/Figure';
import { startFight } from './game/fight';
import { drawNothing, measureScripts, openLawn } from './game/lawn';

/** What a fight costs in script. */
export async function run(report: Report) {
  drawNothing();
  const { scene, frame } = await openLawn();
  await startFight(scene);
  await measureScripts(frame, 'fight of 5 against 30', report);
}
