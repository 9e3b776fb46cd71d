import { startStage } from '#engine/browser/startStage';
import { clock, Phase } from '#engine/clock';
import type { List } from '#engine/controls/List';
import { addresses } from '#engine/load/addresses';
import { stage } from '#engine/Stage';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { LayerMgr } from '#frame/window/LayerMgr';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { WindowArgs, WindowName } from '#frame/window/WindowArgs';
import { EquipRefMgr } from '#hero/equip/EquipRefMgr';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { openGame } from '../../src/gallery/sampleGame';
import type { Report } from '../../tools/bench/Figure';
import { drawNothing } from './game/lawn';

const [heroes, pieces] = [60, 300];
/** Design pixels a frame: a strong flick. */
const speed = 45;
const framesARun = 160;
const runs = 4;

/**
 * Lists such as years of playing bring: a crew of 60, and 300 pieces for one place. They go by on a processor four times
 * slower than this one, without what the graphics card does. Runs differ in their numbers alone; of each frame the
 * quickest counts, in which nobody else wanted the processor.
 */
export async function run(report: Report) {
  drawNothing();
  addresses.base = '/'; // where the game's files lie
  await startStage(stage, { size: () => ScreenAdapter.size() });
  await openGame();
  LayerMgr.it.init();
  ViewMgr.it.init();
  const known = RefLoader.it.get('GeneralRef')!;
  const twin = (_: unknown, index: number) => ({ ...known[index % known.length], refId: 2_000_000 + index });
  RefLoader.it.put({ GeneralRef: Array.from({ length: heroes }, twin) });
  const crew = GeneralRefMgr.it.getGeneralRefs().map(({ refId }) => refId);
  train(crew, 0);
  await scroll('crew of 60', 'GeneralMain', undefined, count => train(crew, count), report);
  await scroll('300 pieces of equipment', 'EquipList', [1, crew[0]], fillChest, report);
}

/** All of them have other levels and another power. */
function train(crew: readonly number[], run: number) {
  const generals = crew.map((generalId, index): net.CmdGeneralVO => {
    const grown = { level: 100 - index + run, star: 1 + (index % 5), isSelect: index < 8, devilFruit: 0, equipType: 0 };
    const attrs = [{ key: 'power', type: 'double', doubleValue: 90_000 - 997 * index + run }];
    return { generalId, ...grown, skillIds: [], attrs, displayAttrs: attrs, attrs2: [] };
  });
  NetMgr.it.event(CmdCode.GeneralUpdateBc, { generals });
}

function fillChest() {
  const kinds = EquipRefMgr.it.getEquipRefs().filter(({ part, generalType }) => part === 1 && generalType === 1);
  const equips = Array.from(
    { length: pieces },
    (_, index): net.CmdEquipVO => ({
      ...{ equipId: String(index), equipRefId: kinds[index % kinds.length].refId, generalId: 0, lock: false },
      randomAttrRefIds: [401, 203],
    }),
  );
  NetMgr.it.event(CmdCode.EquipUpdateBc, { equips });
}

async function scroll<N extends WindowName>(
  title: string,
  name: N,
  args: WindowArgs[N],
  prepare: (run: number) => void,
  report: Report,
) {
  const frames: Frame[][] = [];
  for (let count = 0; count < runs; count++) {
    prepare(count);
    (openWindow as (name: string, args: unknown) => void)(name, args);
    await rest(2000);
    frames.push(await measure(stage.findNode('list') as List));
    ViewMgr.it.popByName(name);
    await rest(500);
  }
  const quickest = (value: keyof Frame) =>
    frames[0].map((_, frame) => Math.min(...frames.map(run => run[frame][value]))).sort((one, other) => one - other);
  const [time, script] = [quickest('time'), quickest('script')];
  const named = `${title} scrolling, processor slowed down 4 times`;
  report(`${named}: time from frame to frame`, time.reduce((sum, each) => sum + each) / framesARun, 'ms');
  report(`${named}: median script of a frame, with drawing`, script[framesARun / 2], 'ms');
  report(`${named}: p95`, script[framesARun * 0.95], 'ms');
}

interface Frame {
  /** Until the next one. */
  time: number;
  script: number;
}

/** To the end of the list and back. */
async function measure(list: List): Promise<Frame[]> {
  const frames: Frame[] = [];
  const scripts: number[] = [];
  let [start, way] = [0, speed];
  const begin = () => {
    start = clock.stopwatch();
    const bar = list.scrollBar!;
    if (bar.value + way > bar.max || bar.value + way < 0) way = -way;
    bar.value += way;
  };
  clock.frameLoop(1, frames, begin);
  const stop = clock.each(Phase.Draw, () => scripts.push(clock.stopwatch() - start));
  await globalThis.slowDown(4);
  await nextFrame();
  for (let last = await nextFrame(); frames.length < framesARun; ) {
    const now = await nextFrame();
    frames.push({ time: now - last, script: scripts.at(-1)! });
    last = now;
  }
  await globalThis.slowDown(1);
  stop();
  clock.clearAll(frames);
  return frames;
}

const rest = (ms: number) => new Promise<void>(resolve => clock.once(ms, resolve, resolve));
const nextFrame = () => new Promise<number>(requestAnimationFrame);
