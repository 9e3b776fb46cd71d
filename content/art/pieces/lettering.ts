// Names as pictures: thick letters that dance on a line.
import { at, type Drawing, stops, words } from '../drawing';

export interface Lettering {
  size?: number;
  /** From top to foot. */
  colours?: string[];
  /** The dark line around all, and the bright one inside it. */
  rim?: string;
  halo?: string;
}

/** Letters lean to both sides in turn, and the outer ones stand a little lower. */
export function lettering(
  text: string,
  { size = 84, colours = ['#fff8c8', '#ffd23f', '#f5861a'], rim = '#6b2a08', halo = '#fffbe6' }: Lettering = {},
): Drawing {
  const letters = [...text];
  const step = size * 1.04;
  const width = Math.ceil(step * letters.length + size * 0.5);
  const height = Math.ceil(size * 1.56);
  const middle = (letters.length - 1) / 2;
  const layer = (paint: string) =>
    letters
      .map((letter, index) => {
        const aside = index - middle;
        const drop = aside ** 2 * size * 0.035;
        return at(
          width / 2 + aside * step,
          size * 1.12 + drop,
          words(letter, size, `${paint} stroke-linejoin="round"`),
          1,
          aside * 2.4 + (index % 2 ? 2 : -2),
        );
      })
      .join('');
  return {
    width,
    height,
    body: `<g transform="translate(0 ${size * 0.05})">${layer(`fill="${rim}" stroke="${rim}" stroke-opacity=".5" fill-opacity=".5" stroke-width="${size * 0.34}"`)}</g>${layer(`fill="${rim}" stroke="${rim}" stroke-width="${size * 0.34}"`)}${layer(`fill="${halo}" stroke="${halo}" stroke-width="${size * 0.17}"`)}${layer(`fill="url(#ink)" stroke="${rim}" stroke-width="${size * 0.045}" paint-order="stroke"`)}`,
    defs: `<linearGradient id="ink" gradientUnits="userSpaceOnUse" x1="0" y1="${-size * 0.85}" x2="0" y2="${size * 0.1}">${stops(colours)}</linearGradient>`,
  };
}
