import { WebGLRenderer } from 'pixi.js';
import { clock, Phase } from '#engine/clock';
import { Box } from '#engine/controls/Box';
import { List } from '#engine/controls/List';
import { stage } from '#engine/Stage';
import { Label } from '#engine/text/Label';
import type { Report } from '../../tools/bench/Figure';

const rows = 1000;
const framesARun = 200;

/** A line of a chat: as high as its text. */
class Row extends Box {
  private readonly text = Object.assign(new Label(), { x: 12, y: 8, width: 560, wordWrap: true, fontSize: 22 });

  constructor() {
    super();
    this.width = 600;
    this.bgColor = '#fff6dc';
    this.addChild(this.text);
  }

  override set dataSource(text: string) {
    this.text.text = text;
  }
}

/**
 * A thousand rows of unequal height go by at the speed of a strong flick. All that a frame does is counted. Three runs
 * differ in their letters alone; of each frame the quickest counts, in which nobody else wanted the processor.
 */
export async function run(report: Report) {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280, skipExtensionImports: true });
  stage.show(renderer);
  const runs: number[][] = [];
  for (const letter of '海河江') runs.push(await scroll(letter));
  const frames = runs[0].map((time, frame) => Math.min(time, runs[1][frame], runs[2][frame]));
  frames.sort((one, other) => one - other);
  report('list of 1,000 uneven rows: median frame', frames[frames.length / 2], 'ms');
  report('list of 1,000 uneven rows: slowest frame', frames.at(-1)!, 'ms');
}

async function scroll(letter: string): Promise<number[]> {
  const saying = `${letter}上起风了，把帆收紧，别让朗姆酒滚下甲板。`;
  const measure = Object.assign(new Label(), { width: 560, wordWrap: true, fontSize: 22 });
  const list = new List().size(600, 900);
  Object.assign(list, { vScrollBarSkin: '', itemRender: Row, spaceY: 10 });
  list.itemSize = text => {
    measure.text = text;
    return measure.height + 16;
  };
  stage.addChild(list);
  list.array = Array.from({ length: rows }, (_, index) => `${index + 1}. ${saying.repeat(1 + ((index * 7) % 5))}`);

  const times: number[] = [];
  let start = 0;
  const begin = () => {
    start = performance.now();
    list.scrollBar!.value += 45;
  };
  clock.frameLoop(1, times, begin); // the list asks for its timers later, so this one opens the frame
  const stop = clock.each(Phase.Draw, () => times.push(performance.now() - start));
  while (times.length < framesARun + 20) await new Promise(requestAnimationFrame);
  stop();
  clock.clearAll(times);
  list.destroy();
  return times.slice(20, framesARun + 20); // the first frames fill the list
}
