import { mixIn, rate } from './samples';

const after = (seconds: number) => new Float32Array(Math.round(seconds * rate));

/**
 * A room of wood: what is played is first scattered, then runs round as echoes that answer one another, and the treble
 * dies first. Basses stay out of it, or they would growl.
 */
export function addRoom(dry: Float32Array, share: number, loops: boolean, seconds = 1.1): Float32Array {
  const scatter = [0.0048, 0.0036, 0.0127, 0.0093].map(after);
  const lines = [0.0297, 0.0371, 0.0411, 0.0437].map(after);
  const keep = lines.map(({ length }) => 10 ** ((-3 * length) / rate / seconds));
  const soft = [0, 0, 0, 0];
  const out = [0, 0, 0, 0];
  const wet = new Float32Array(dry.length + Math.round(seconds * rate));
  const early = Math.round(0.012 * rate);
  let bass = 0;
  for (let index = 0; index < wet.length; index++) {
    const input = dry[index - early] ?? 0;
    bass += (input - bass) * 0.03;
    let sound = input - bass;
    for (const line of scatter) {
      const place = index % line.length;
      const old = line[place];
      line[place] = sound + old * 0.6;
      sound = old - line[place] * 0.6;
    }
    let sum = 0;
    for (let which = 0; which < 4; which++) {
      out[which] = lines[which][index % lines[which].length];
      sum += out[which];
    }
    wet[index] = (out[0] - out[1] + out[2] - out[3]) / 2;
    for (let which = 0; which < 4; which++) {
      soft[which] += ((out[which] - sum / 2) * keep[which] - soft[which]) * 0.6;
      lines[which][index % lines[which].length] = soft[which] + sound * 0.5;
    }
  }
  const result = dry.slice();
  mixIn(result, wet, share, 0, loops);
  return result;
}
