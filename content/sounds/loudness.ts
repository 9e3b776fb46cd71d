import { fromDecibels, rate } from './samples';

/** What the ear makes of a sound before it judges how loud it is (ITU-R BS.1770): less bass, more treble. */
function asHeard(samples: Float32Array): Float32Array {
  const shelf = [1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585];
  const bass = [1, -2, 1, -1.99004745483398, 0.99007225036621];
  return [shelf, bass].reduce(filter, samples);
}

function filter(samples: Float32Array, [b0, b1, b2, a1, a2]: number[]): Float32Array {
  const result = new Float32Array(samples.length);
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  for (let index = 0; index < samples.length; index++) {
    const x = samples[index];
    let y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    if (y < 1e-15 && y > -1e-15) y = 0; // processors are slow with numbers next to nothing
    x2 = x1;
    x1 = x;
    y2 = y1;
    y1 = y;
    result[index] = y;
  }
  return result;
}

/** A phone's small speaker has no deep bass to give, and is clearer with a little more treble. */
export function forPhones(samples: Float32Array): Float32Array {
  const treble = [1.503918, -2.392886, 0.970243, -1.494812, 0.576087]; // 4 dB more from 2.2 kHz up
  const bass = [0.991703, -1.983406, 0.991703, -1.983337, 0.983475]; // less and less below 90 Hz
  return [treble, bass].reduce(filter, samples);
}

/** Nothing below 150 Hz: short strokes would lose their room to what hardly any phone plays. */
export function withoutBass(samples: Float32Array): Float32Array {
  const bass = [0.986211925, -1.972423849, 0.986211925, -1.972233729, 0.972613969];
  return [bass, bass].reduce(filter, samples);
}

/** The power of each stretch of some seconds, four to a stretch, in LUFS. */
function stretches(samples: Float32Array, seconds: number): number[] {
  const heard = asHeard(samples);
  const length = Math.min(heard.length, Math.round(seconds * rate));
  const found: number[] = [];
  for (let from = 0; from + length <= heard.length; from += Math.ceil(length / 4)) {
    let sum = 0;
    for (let index = from; index < from + length; index++) sum += heard[index] ** 2;
    found.push(-0.691 + 10 * Math.log10(sum / length + 1e-12));
  }
  return found;
}

const mean = (levels: number[]) =>
  levels.length ? 10 * Math.log10(levels.reduce((sum, level) => sum + 10 ** (level / 10), 0) / levels.length) : -120;

/** Of music, in LUFS; pauses don't count. */
export function loudnessOf(samples: Float32Array): number {
  const levels = stretches(samples, 0.4).filter(level => level > -70);
  const most = mean(levels) - 10;
  return mean(levels.filter(level => level > most));
}

/** Of a short sound: its loudest tenth of a second, in LUFS. */
export const loudestOf = (samples: Float32Array): number => Math.max(...stretches(samples, 0.1));

/** No sample comes over `ceiling`: the whole is turned down a little before a peak comes, and slowly up again. */
export function limit(samples: Float32Array, ceiling = fromDecibels(-2)): Float32Array {
  const ahead = Math.round(0.003 * rate);
  const back = 1 - Math.exp(-1 / (0.12 * rate));
  const result = new Float32Array(samples.length);
  let [factor, smooth, held] = [1, 1, 0];
  for (let index = -ahead; index < samples.length; index++) {
    const wanted = Math.min(1, ceiling / Math.max(1e-9, Math.abs(samples[index + ahead] ?? 0)));
    if (wanted <= factor) [factor, held] = [wanted, 2 * ahead];
    else if (held-- <= 0) factor += (wanted - factor) * back;
    smooth += (factor - smooth) * 0.03;
    if (index >= 0) result[index] = Math.max(-ceiling, Math.min(ceiling, samples[index] * smooth));
  }
  return result;
}
