/** Everything is played and mixed at this rate; files are made at lower ones. */
export const rate = 48_000;

/** Repeatable noise, from -1 to 1. */
export function noiseSource(seed = 1): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1_103_515_245) + 12_345) & 0x7fffffff;
    return state / 0x3fffffff - 1;
  };
}

export const fromDecibels = (decibels: number) => 10 ** (decibels / 20);

/** Adds `layer` from a place on. With `loops`, what rings past the end comes in again at the start. */
export function mixIn(into: Float32Array, layer: Float32Array, factor = 1, from = 0, loops = false) {
  for (let index = 0; index < layer.length; index++) {
    const place = from + index;
    if (place >= 0 && place < into.length) into[place] += layer[index] * factor;
    else if (loops) into[(place + into.length) % into.length] += layer[index] * factor;
  }
}

/** Half the length of the filter that keeps the pitches out that a lower rate can't hold. */
const reach = 24;

export function resample(samples: Float32Array, to: number, loops: boolean): Float32Array {
  const step = rate / to;
  const result = new Float32Array(Math.round(samples.length / step));
  const tables = new Map<number, Float32Array>();
  for (let index = 0; index < result.length; index++) {
    const place = index * step;
    const first = Math.floor(place) - reach + 1;
    const between = Math.round((place % 1) * 100_000) / 100_000;
    let table = tables.get(between);
    if (!table) tables.set(between, (table = filterAt(between, 0.94 / step)));
    let sum = 0;
    for (let tap = 0; tap < table.length; tap++) {
      let from = first + tap;
      if (loops) from = (from + samples.length) % samples.length;
      sum += (samples[from] ?? 0) * table[tap];
    }
    result[index] = sum;
  }
  return result;
}

function filterAt(between: number, share: number): Float32Array {
  const table = Float32Array.from({ length: 2 * reach }, (_, tap) => {
    const away = tap - reach + 1 - between;
    const turn = Math.PI * away * share;
    return (turn ? Math.sin(turn) / turn : 1) * Math.cos((Math.PI * away) / (2 * reach + 1)) ** 2;
  });
  const sum = table.reduce((total, value) => total + value, 0);
  return table.map(value => value / sum);
}
