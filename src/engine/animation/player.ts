import { clock, Phase } from '../clock';
import { reportError } from '../errors';

/** What moves by itself: skeletons and frame animations. */
export interface Playing {
  /** Lets so many ms pass. False: it has ended, or has nothing to do until it is started again. */
  advance(ms: number): boolean;
}

/** Where more than so many move, each does so in every other frame: nobody can follow all of them. */
const crowd = 90;

const playing: Playing[] = [];
/** What each of them has to make up for; ms. */
const waits: number[] = [];
const known = new Set<Playing>();
let driven = false;

/** `advance` runs once a frame until it answers false. */
export function startPlaying(one: Playing) {
  if (known.has(one)) return;
  known.add(one);
  playing.push(one);
  waits.push(0);
  if (!driven) clock.always(Phase.Scripts, advanceAll);
  driven = true;
}

/** For tests. */
export function stopAllPlaying() {
  playing.length = waits.length = 0;
  known.clear();
}

/** How many play now. */
export const playingCount = () => playing.length;

function advanceAll() {
  const { delta, frame } = clock;
  const count = playing.length; // what is started meanwhile begins in the next frame
  const isCrowd = count > crowd;
  let kept = 0;
  for (let index = 0; index < playing.length; index++) {
    const one = playing[index];
    let wait = waits[index];
    if (index < count) {
      wait += delta;
      if (!isCrowd || (index + frame) % 2) {
        if (!advance(one, wait)) {
          known.delete(one);
          continue;
        }
        wait = 0;
      }
    }
    playing[kept] = one;
    waits[kept++] = wait;
  }
  playing.length = waits.length = kept;
}

function advance(one: Playing, delta: number): boolean {
  try {
    return one.advance(delta);
  } catch (error) {
    reportError(error);
    return true;
  }
}
