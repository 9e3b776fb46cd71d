import { clock, Phase } from '../clock';
import { reportError } from '../errors';

/** What moves by itself: skeletons and frame animations. */
export interface Playing {
  /** Lets so many ms pass. False: it has ended, or has nothing to do until it is started again. */
  advance(ms: number): boolean;
}

const playing: Playing[] = [];
const known = new Set<Playing>();
let driven = false;

/** `advance` runs once a frame until it answers false. */
export function startPlaying(one: Playing) {
  if (known.has(one)) return;
  known.add(one);
  playing.push(one);
  if (!driven) clock.each(Phase.Scripts, advanceAll);
  driven = true;
}

/** For tests. */
export function stopAllPlaying() {
  playing.length = 0;
  known.clear();
}

/** How many play now. */
export const playingCount = () => playing.length;

function advanceAll() {
  const { delta } = clock;
  const count = playing.length; // what is started meanwhile begins in the next frame
  let kept = 0;
  for (let index = 0; index < playing.length; index++) {
    const one = playing[index];
    if (index < count && !advance(one, delta)) known.delete(one);
    else playing[kept++] = one;
  }
  playing.length = kept;
}

function advance(one: Playing, delta: number): boolean {
  try {
    return one.advance(delta);
  } catch (error) {
    reportError(error);
    return true;
  }
}
