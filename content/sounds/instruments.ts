import { noiseSource, rate, type Track } from './Track';

const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** Of a note such as "D5", "F#4" or "Bb3". */
export function frequency(note: string): number {
  const [, letter, sign, octave] = /^([A-G])([#b]?)(\d)$/.exec(note) ?? [];
  if (!letter) throw new Error(`"${note}" is no note`);
  const half = steps[letter] + (sign === '#' ? 1 : sign === 'b' ? -1 : 0);
  return 440 * 2 ** ((half + 12 * (Number(octave) + 1) - 69) / 12);
}

export type Instrument = (track: Track, start: number, seconds: number, note: string, loudness: number) => void;

/** A string that is plucked: a short burst of noise runs round, and its edges wear off. */
export const pluck: Instrument = (track, start, seconds, note, loudness) => {
  const pitch = frequency(note);
  const length = Math.max(2, Math.round(rate / pitch));
  const string = Float32Array.from({ length }, noiseSource(length));
  // A round takes half a sample less than its length. So that the pitch is true, it runs a little faster or slower.
  const pace = ((length - 0.5) * pitch) / rate;
  let [place, between, last, now] = [0, 0, 0, 0];
  track.add(start, Math.max(seconds, 0.9) + 0.5, () => {
    for (between += pace; between >= 1; between--) {
      const next = (place + 1) % length;
      last = now;
      now = string[place];
      string[place] = (string[place] + string[next]) * 0.4985;
      place = next;
    }
    return (last + (now - last) * between) * loudness;
  });
};

/** Soft, with a little breath and a voice that trembles once it stands. */
export const flute: Instrument = (track, start, seconds, note, loudness) => {
  const pitch = frequency(note);
  const breath = noiseSource(7);
  track.add(start, seconds + 0.08, time => {
    const swell = Math.min(1, time / 0.05) * Math.min(1, Math.max(0, (seconds + 0.08 - time) / 0.09));
    const tremble = 0.012 * Math.sin(time * 33) * Math.min(1, time * 2);
    const turn = 2 * Math.PI * pitch * time + tremble * 12;
    const tone = Math.sin(turn) + 0.28 * Math.sin(2 * turn) + 0.1 * Math.sin(3 * turn);
    return (tone * 0.5 + breath() * 0.025) * swell * loudness;
  });
};

/** A squeezebox: many reeds a little out of tune. */
export const reeds: Instrument = (track, start, seconds, note, loudness) => {
  const pitch = frequency(note);
  track.add(start, seconds + 0.05, time => {
    const swell = Math.min(1, time / 0.03) * Math.min(1, Math.max(0, (seconds + 0.05 - time) / 0.06));
    const saw = (turns: number) => 2 * (turns % 1) - 1;
    return (saw(pitch * time) + saw(pitch * 1.006 * time)) * 0.16 * swell * loudness;
  });
};

export const drum: Instrument = (track, start, _seconds, _note, loudness) =>
  track.add(
    start,
    0.3,
    time => Math.sin(2 * Math.PI * (58 + 70 * Math.exp(-time * 40)) * time) * Math.exp(-time * 13) * loudness,
  );

export const shaker: Instrument = (track, start, _seconds, _note, loudness) => {
  const noise = noiseSource(Math.round(start * 1000) + 3);
  let before = 0;
  track.add(start, 0.09, time => {
    const value = noise();
    const bright = value - before; // only the hiss stays
    before = value;
    return bright * 0.4 * Math.exp(-time * 55) * loudness;
  });
};
