import { clock } from '#engine/clock';
import { files } from '#engine/load/files';
import { seedRandom } from '#engine/random';
import { stage } from '#engine/Stage';
import type { BaseMediator } from '#frame/window/BaseMediator';
import { TabMediator } from '#frame/window/TabMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { Http } from '#net/Http';
import { NetMgr } from '#net/NetMgr';
import { inARow, smallPicture } from './smallPicture';
import { type Sample, showWindow, windowOf } from './windows';

/** How old a window is when it is looked at, in the engine's ms: all has slid into place, and none has left by itself. */
const age = 2000;
/** A page that one turns to needs less. */
const pageAge = 1000;
const frame = 100;
const patience = 20_000;

const turn = (ms: number) => new Promise<void>(resolve => void clock.after(ms, resolve));

/**
 * Opens a window and returns its small picture, and beside it those of all its other pages. They are the same each time:
 * chance begins anew, and the engine's time stands still while anything is on its way. It does so afterwards, too, until
 * `goOn`. Nothing, if the window does not open.
 */
export async function portray(sample: Sample): Promise<string> {
  seedRandom(1);
  clock.pace = 0;
  const name = windowOf(sample);
  showWindow(sample);
  await until(() => ViewMgr.it.names.includes(name));
  await pass(age);
  const window = ViewMgr.it.getMediator(name) as BaseMediator | null;
  if (!window) return '';
  const pictures = [smallPicture(window.view)];
  if (window instanceof TabMediator) {
    const { selectedIndex: first, tab } = window;
    for (const index of tab.items.keys()) {
      window.showTab(index);
      if (index === first || window.selectedIndex !== index) continue; // it is locked
      await pass(pageAge);
      pictures.push(smallPicture(window.view));
    }
  }
  return inARow(pictures);
}

/** Nobody looks on: drawing would take most of the time. */
async function pass(ms: number) {
  const layers = stage.children.filter(layer => layer.renderable);
  for (const layer of layers) layer.renderable = false;
  for (let time = 0; time < ms; time += frame) {
    // A slow machine shares out a list over several frames.
    for (let count = 0; count < 5; count++) clock.skip(0);
    await until(() => !(files.busy || Http.isBusy || NetMgr.it.isBusy));
    clock.skip(frame);
  }
  for (const layer of layers) layer.renderable = true;
}

async function until(isSo: () => boolean) {
  for (const end = clock.stopwatch() + patience; !isSo() && clock.stopwatch() < end; ) await turn(1);
  await turn(1);
}

/** Ten times as fast as for players. */
export function goOn() {
  seedRandom();
  clock.pace = 10;
}
