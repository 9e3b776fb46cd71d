// Noise that repeats: all functions take places from 0 to 1 and fit together at the edges.

/** From 0 to 1, always the same for the same place and seed. */
export function chance(x: number, y: number, seed: number): number {
  let bits = (x * 374761393 + y * 668265263 + seed * 1442695041) | 0;
  bits = ((bits ^ (bits >>> 13)) * 1274126177) | 0;
  return ((bits ^ (bits >>> 16)) >>> 0) / 4294967296;
}

export const clamp = (value: number, low = 0, high = 1) => Math.min(high, Math.max(low, value));
export const mix = (from: number, to: number, share: number) => from + (to - from) * share;
/** Begins and ends softly. */
export const smooth = (share: number) => share * share * (3 - 2 * share);

/** 0 before `from`, 1 after `to`, and a soft slope between them. */
export const slope = (from: number, to: number, value: number) => smooth(clamp((value - from) / (to - from)));

const wrap = (value: number, period: number) => ((value % period) + period) % period;

/**
 * Soft hills, `period` of them along each edge. It is asked for each pixel of a picture: a function made in here would be
 * made millions of times.
 */
export function hills(x: number, y: number, period: number, seed: number): number {
  const [across, down] = [x * period, y * period];
  const [left, top] = [Math.floor(across), Math.floor(down)];
  const [x0, x1] = [wrap(left, period), wrap(left + 1, period)];
  const [y0, y1] = [wrap(top, period), wrap(top + 1, period)];
  const [shareX, shareY] = [smooth(across - left), smooth(down - top)];
  return mix(
    mix(chance(x0, y0, seed), chance(x1, y0, seed), shareX),
    mix(chance(x0, y1, seed), chance(x1, y1, seed), shareX),
    shareY,
  );
}

/** Hills with smaller hills on them. */
export function ground(x: number, y: number, period: number, seed: number, octaves = 4): number {
  let [sum, weight, total] = [0, 0.5, 0];
  for (let octave = 0; octave < octaves; octave++, weight /= 2, period *= 2) {
    sum += weight * hills(x, y, period, seed + octave);
    total += weight;
  }
  return sum / total;
}

/** Cells like cobbles or a net of light: how far a place is from the border of its cell, and the cell's own number. */
export function cells(x: number, y: number, period: number, seed: number): { border: number; cell: number } {
  const [across, down] = [x * period, y * period];
  const [left, top] = [Math.floor(across), Math.floor(down)];
  let [nearest, second, cell] = [9, 9, 0];
  for (let row = top - 1; row <= top + 1; row++)
    for (let column = left - 1; column <= left + 1; column++) {
      const [ownX, ownY] = [wrap(column, period), wrap(row, period)];
      const distance = Math.hypot(
        column + chance(ownX, ownY, seed) - across,
        row + chance(ownX, ownY, seed + 7) - down,
      );
      if (distance < nearest) {
        second = nearest;
        nearest = distance;
        cell = chance(ownX, ownY, seed + 13);
      } else if (distance < second) second = distance;
    }
  return { border: second - nearest, cell };
}
