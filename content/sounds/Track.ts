/** Samples a second. */
export const rate = 32_000;

/** A piece of sound under way, one number a sample. With `loops`, what rings past the end comes in again at the start. */
export class Track {
  readonly samples: Float32Array;

  constructor(
    readonly seconds: number,
    private readonly loops = false,
  ) {
    this.samples = new Float32Array(Math.round(seconds * rate));
  }

  /** Adds a sound: `wave` is asked for each sample's value by the time since its start. */
  add(start: number, seconds: number, wave: (time: number) => number) {
    const { samples, loops } = this;
    const from = Math.round(start * rate);
    const count = Math.round(seconds * rate);
    for (let index = 0; index < count; index++) {
      let place = from + index;
      if (place >= samples.length) {
        if (!loops) return;
        place %= samples.length;
      }
      samples[place] += wave(index / rate);
    }
  }

  /** As loud as it can be without being torn. */
  finish(loudness = 0.8): Float32Array {
    const most = this.samples.reduce((top, value) => Math.max(top, Math.abs(value)), 0.001);
    return this.samples.map(value => (value / most) * loudness);
  }
}

/** Repeatable noise, from -1 to 1. */
export function noiseSource(seed = 1): () => number {
  let state = seed;
  return () => {
    state = (state * 1_103_515_245 + 12_345) & 0x7fffffff;
    return state / 0x3fffffff - 1;
  };
}
