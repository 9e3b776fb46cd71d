import type { Howl, Howler } from 'howler';
import { clock } from '../clock';
import { addresses } from '../load/addresses';
import { logger } from '../log';
import type { Voice, VoiceOptions } from './Voice';

/** So long a change of volume takes, ms: a sudden one cracks. */
const turning = 200;
/** Peaks are left as they are up to this share of what a speaker can give. */
const straight = 0.8;
/** So many times as much as it can give comes in at the most. */
const flood = 4;

/** A short sound that could only be heard so many ms later is left out. */
const tooLate = 1000;

/** Music that could not be loaded is tried again after so many ms, and so often: the line may come back. */
const retryAfter = 5000;
const mostTries = 6;

/** The library comes in a chunk of its own, with the first sound. */
let library: Promise<typeof import('howler') | null> | undefined;
/** By path. */
const howls = new Map<string, Howl>();
/** Browsers play nothing before the first tap. */
let unlocked = false;

/** Plays a file in the page. Music that is begun before the first tap waits for it; short sounds are left out. */
export class PageVoice implements Voice {
  private howl: Howl | null = null;
  /** What the library calls this playing; 0 until it has begun. */
  private id = 0;
  private heard = false;
  private stopped = false;
  private paused = false;
  private plays = 0;
  private tries = 0;

  constructor(
    private path: string,
    private options: VoiceOptions,
  ) {
    void this.begin(clock.stopwatch());
  }

  private async begin(asked: number) {
    const howler = await loadLibrary();
    if (this.stopped) return;
    const howl = howler && howlOf(howler, this.path, !this.options.loops);
    const loaded = !!howl && (await whenLoaded(howl, this.path));
    if (this.stopped) return;
    if (!loaded && !this.options.loops && ++this.tries < mostTries) {
      clock.after(retryAfter, () => void this.begin(asked));
      return;
    }
    if (!loaded) return this.end();
    const { ctx } = howler!.Howler;
    unlocked ||= !ctx || ctx.state === 'running';
    const missed = this.options.loops > 0 && (!unlocked || clock.stopwatch() - asked > tooLate);
    if (missed) return this.end();
    this.howl = howl;
    if (!this.paused) this.play(howl);
  }

  private play(howl: Howl) {
    const { loops, start, volume, muted, rate } = this.options;
    this.id = howl.play();
    if (howl.loop(this.id) !== !loops) howl.loop(!loops, this.id);
    howl.volume(volume, this.id);
    howl.mute(muted, this.id);
    if (rate !== 1) howl.rate(rate, this.id);
    if (start) howl.seek(start / 1000, this.id);
    if (loops) howl.once('end', this.playEnded, this.id);
    howl.once('play', this.playBegan, this.id);
  }

  private playBegan = () => {
    this.heard = true;
    if (this.paused) this.howl?.pause(this.id);
  };

  private playEnded = () => {
    if (this.stopped || !this.howl) return;
    if (++this.plays >= this.options.loops) return this.end();
    this.howl.play(this.id);
    this.howl.once('end', this.playEnded, this.id);
  };

  private end() {
    this.stopped = true;
    this.options.ended();
  }

  get position(): number {
    const seconds = this.howl?.seek(this.id);
    return typeof seconds === 'number' ? seconds * 1000 : this.options.start;
  }

  setVolume(volume: number) {
    this.options.volume = volume;
    const { howl, id } = this;
    if (howl && this.heard) howl.fade(howl.volume(id) as number, volume, turning, id);
    else howl?.volume(volume, id);
  }

  setMuted(muted: boolean) {
    this.options.muted = muted;
    this.howl?.mute(muted, this.id);
  }

  // A playing that waits for the first tap must be left alone, or the library begins it twice.
  pause() {
    this.paused = true;
    if (this.heard) this.howl?.pause(this.id);
  }

  resume() {
    this.paused = false;
    if (this.stopped || !this.howl) return;
    if (!this.id) this.play(this.howl);
    else if (this.heard) this.howl.play(this.id);
  }

  stop(fade = 0) {
    this.stopped = true;
    const { howl, id, options } = this;
    howl?.off('end', this.playEnded, id);
    if (!howl || !fade || !this.heard || this.paused || options.muted) {
      howl?.stop(id);
      return;
    }
    howl.fade(options.volume, 0, fade, id);
    clock.after(fade, () => howl.stop(id));
  }
}

const loadLibrary = () => (library ??= fetchLibrary());

async function fetchLibrary() {
  try {
    const howler = await import('howler');
    for (const sign of ['visibilitychange', 'touchend', 'click'])
      document.addEventListener(sign, () => wake(howler.Howler.ctx), true);
    return howler;
  } catch (error) {
    logger.warn('Could not load what plays sounds:', error);
    library = undefined; // the next sound asks again
    return null;
  }
}

/** A call takes the page's sound away. Not every phone gives it back by itself, and the library doesn't notice. */
function wake(context?: AudioContext) {
  if (context?.state === 'suspended' && !document.hidden) context.resume().catch(() => {}); // the next tap may bring it
}

function howlOf({ Howl, Howler }: typeof import('howler'), path: string, loop = false): Howl {
  let howl = howls.get(path);
  if (!howl) {
    howls.set(path, (howl = new Howl({ src: [addresses.addressOf(path)], loop })));
    roundPeaks(Howler);
  }
  return howl;
}

/** Has a sound there before it is wanted. */
export async function fetchHowl(path: string) {
  const howler = await loadLibrary();
  if (howler) await whenLoaded(howlOf(howler, path), path);
}

let rounded: AudioContext | undefined;

/** Many sounds at once are more than a speaker can give: their sum would crackle if its peaks were cut off. */
function roundPeaks({ ctx, masterGain }: typeof Howler) {
  if (!ctx || ctx === rounded) return;
  rounded = ctx;
  const half = 2048;
  const curve = Float32Array.from({ length: 2 * half + 1 }, (_, place) => {
    const wanted = (place / half - 1) * flood;
    const over = Math.max(0, Math.abs(wanted) - straight) / (1 - straight);
    return over ? Math.sign(wanted) * (straight + (1 - straight) * Math.tanh(over)) : wanted;
  });
  const input = new GainNode(ctx, { gain: 1 / flood });
  masterGain.disconnect();
  masterGain.connect(input).connect(new WaveShaperNode(ctx, { curve })).connect(ctx.destination);
}

function whenLoaded(howl: Howl, path: string): Promise<boolean> {
  if (howl.state() === 'loaded') return Promise.resolve(true);
  return new Promise(resolve => {
    howl.once('load', () => resolve(true));
    howl.once('loaderror', (_, error) => {
      logger.warn(`Could not load ${path}:`, error);
      freeHowl(path);
      resolve(false);
    });
  });
}

/** Lets go of a file's decoded sound. */
export function freeHowl(path: string) {
  howls.get(path)?.unload();
  howls.delete(path);
}
