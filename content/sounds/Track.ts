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

  /** The sound thrown back by a room: a few echoes, each weaker than the one before. */
  addRoom(share = 0.2) {
    const dry = this.samples.slice();
    [0.031, 0.047, 0.073, 0.109, 0.151, 0.223].forEach((late, index) => {
      const [shift, loudness] = [Math.round(late * rate), share * 0.78 ** index];
      for (let place = this.loops ? 0 : shift; place < dry.length; place++)
        this.samples[place] += loudness * dry[(place - shift + dry.length) % dry.length];
    });
    return this;
  }

  /** All tunes equally loud on the whole; single peaks are pressed softly. */
  finish(loudness = 0.15): Float32Array {
    const power = this.samples.reduce((sum, value) => sum + value * value, 0) / this.samples.length;
    const factor = loudness / Math.max(0.001, Math.sqrt(power));
    return this.samples.map(value => Math.tanh(value * factor));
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
