import { WebGLRenderer } from 'pixi.js';
import { clock, Phase } from '#engine/clock';
import { Box } from '#engine/controls/Box';
import { List } from '#engine/controls/List';
import { stage } from '#engine/Stage';
import { Label } from '#engine/text/Label';
import type { Report } from '../../tools/bench/Figure';

const saying = '海上起风了，把帆收紧，别让朗姆酒滚下甲板。';
const texts = Array.from({ length: 1000 }, (_, index) => `${index + 1}. ${saying.repeat(1 + ((index * 7) % 5))}`);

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

/** A thousand rows of unequal height go by, at the speed of a strong flick. All that a frame does is counted. */
export async function run(report: Report) {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280, skipExtensionImports: true });
  const frames: number[] = [];
  let start = 0;
  const list = new List().size(600, 900);
  const begin = () => {
    start = performance.now();
    list.scrollBar!.value += 45;
  };
  clock.frameLoop(1, frames, begin); // the first timer, so that it opens the frame
  stage.show(renderer);
  clock.each(Phase.Draw, () => frames.push(performance.now() - start));

  const measure = Object.assign(new Label(), { width: 560, wordWrap: true, fontSize: 22 });
  const setting = performance.now();
  Object.assign(list, { vScrollBarSkin: '', itemRender: Row, spaceY: 10 });
  list.itemSize = text => {
    measure.text = text;
    return measure.height + 16;
  };
  stage.addChild(list);
  list.array = texts;
  report('list of 1,000 uneven rows: measure them', performance.now() - setting, 'ms');

  while (frames.length < 600) await new Promise(requestAnimationFrame);
  clock.clearAll(frames);
  const counted = frames.slice(60).sort((one, other) => one - other);
  report('list of 1,000 uneven rows: median frame', counted[counted.length / 2], 'ms');
  report('list of 1,000 uneven rows: slowest frame', counted.at(-1)!, 'ms');
}
