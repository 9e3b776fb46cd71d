import type { Spot } from '../load/FreeRoom';
import { TextPage } from './TextPage';

/** A place to paint on, in pixels of its page. */
export interface TextPlace {
  page: TextPage;
  spot: Spot;
}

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
  take(width: number, height: number, together: boolean): TextPlace {
    // In steps, so that a countdown, whose width changes all the time, keeps its page.
    const wide = Math.ceil(width / 32) * 32;
    const high = Math.ceil(height / 8) * 8;
    const mayShare = together && wide <= sharedSize && high <= sharedSize / 4;
    const place = mayShare ? takeShared(wide, high) : takeOwn(wide, high);
    changed.add(place.page);
    return place;
  },

  isShared: ({ page }: TextPlace) => shared.includes(page),

  giveBack({ page, spot }: TextPlace) {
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

function takeShared(width: number, height: number): TextPlace {
  for (const page of shared) {
    const spot = page.take(width, height);
    if (spot) return { page, spot };
  }
  const page = new TextPage(sharedSize, sharedSize);
  shared.push(page);
  return { page, spot: page.take(width, height)! };
}

function takeOwn(width: number, height: number): TextPlace {
  const index = idle.findLastIndex(page => page.width === width && page.height === height);
  const page = index < 0 ? new TextPage(width, height) : idle.splice(index, 1)[0];
  return { page, spot: page.take(width, height)! };
}
