import { type Spot, TextPage } from './TextPage';

/** Width and height of pages for many texts. A larger one would hold up the frame in which a text joins it. */
const sharedSize = 512;
/** Pages for a single text that are kept for the next one of their size. */
const idleLimit = 30;

const shared: TextPage[] = [];
const idle: TextPage[] = [];
const changed = new Set<TextPage>();

/**
 * Where texts are painted. Those that come together share a page: a canvas of its own costs ten times as much as the
 * letters on it. A text that changes alone gets its own, since every change sends the whole page to the graphics card.
 */
export const textPages = {
  take(width: number, height: number, together: boolean): Spot {
    // In steps, so that a countdown, whose width changes all the time, keeps its page.
    const wide = Math.ceil(width / 32) * 32;
    const high = Math.ceil(height / 8) * 8;
    const spot =
      together && wide <= sharedSize && high <= sharedSize / 4 ? takeShared(wide, high) : takeOwn(wide, high);
    changed.add(spot.page);
    return spot;
  },

  isShared: ({ page }: Spot) => shared.includes(page),

  giveBack(spot: Spot) {
    const { page } = spot;
    if (!page.giveBack(spot)) return;
    const index = shared.indexOf(page);
    if (index < 0) idle.push(page);
    else if (shared.length > 1) shared.splice(index, 1)[0].source.destroy();
    if (idle.length > idleLimit) idle.shift()!.source.destroy();
  },

  /** Hands what was painted to the renderer. */
  send() {
    for (const page of changed) if (!page.source.destroyed) page.source.update();
    changed.clear();
  },
};

function takeShared(width: number, height: number): Spot {
  for (const page of shared) {
    const spot = page.take(width, height);
    if (spot) return spot;
  }
  const page = new TextPage(sharedSize, sharedSize);
  shared.push(page);
  return page.take(width, height)!;
}

function takeOwn(width: number, height: number): Spot {
  const index = idle.findLastIndex(page => page.width === width && page.height === height);
  const page = index < 0 ? new TextPage(width, height) : idle.splice(index, 1)[0];
  return page.take(width, height)!;
}
