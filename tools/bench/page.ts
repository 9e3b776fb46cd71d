import 'pixi.js/unsafe-eval';
import { startHost } from '#engine/browser/startHost';
import type { Figure, Report } from './Figure';

/** The page in which the benchmarks of the browser run, one for each visit: `?bench=name`. */
declare global {
  var figures: Promise<Figure[]>;
  /** So many times slower than this machine; 1 is as it is. */
  var slowDown: (times: number) => Promise<void>;
  /** Bytes of all that lives on the page. */
  var weighHeap: () => Promise<number>;
}

const benches = import.meta.glob<{ run(report: Report): Promise<void> }>('../../tests/bench/*.page.ts');

async function measure(): Promise<Figure[]> {
  const figures: Figure[] = [];
  const name = new URLSearchParams(location.search).get('bench');
  const bench = await benches[`../../tests/bench/${name}.ts`]();
  await bench.run((name, value, unit, reference) => figures.push({ name, value, unit, reference }));
  return figures;
}

startHost();
globalThis.figures = measure();
