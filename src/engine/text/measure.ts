import { DOMAdapter } from 'pixi.js';
import { fonts } from './fonts';

/** Letters that a reader takes for one may consist of several characters: accents, flags, families. */
const joined = /[\u0300-\u036f\u20e3\ud800-\udfff]|\u200d|\ufe0e|\ufe0f/;
const letters = typeof Intl.Segmenter === 'function' ? new Intl.Segmenter() : null;

/** The letters of a text, none of them torn. */
export function lettersOf(text: string): string[] {
  if (!joined.test(text)) return text.split('');
  return letters ? Array.from(letters.segment(text), part => part.segment) : [...text];
}

/** Letters as wide as high: Chinese, Japanese, Korean, full-width signs, pictures. */
export const isWide = (letter: string) =>
  /[\u1100-\u11ff\u2e80-\ud7ff\ud83c-\ud83e\ud840-\ud888\uf900-\ufaff\ufe30-\ufe4f\uff00-\uff60\ufffc]/.test(letter);

/**
 * Without a page, widths follow this rule: a wide letter measures the font size, others a share of it, whatever the
 * font and its weight.
 */
function widthByRule(letter: string, size: number): number {
  if (isWide(letter)) return size;
  if (/[ijl.,:;'!|]/.test(letter)) return size * 0.28;
  if (/[mwMW%@]/.test(letter)) return size * 0.8;
  if (/[A-Z]/.test(letter)) return size * 0.65;
  return size * (letter === ' ' ? 0.25 : 0.55);
}

let context: CanvasRenderingContext2D | null | undefined;
let epoch = -1;
const widths = new Map<string, Map<string, number>>();

/** Widths of single letters in one font, filled as they are asked for. Valid until the fonts change. */
export function widthsOf(cssFont: string): Map<string, number> {
  if (epoch !== fonts.epoch) {
    epoch = fonts.epoch;
    widths.clear();
  }
  let found = widths.get(cssFont);
  if (!found) widths.set(cssFont, (found = new Map()));
  return found;
}

export function measureLetter(letter: string, cssFont: string, size: number): number {
  if (context === undefined)
    context = DOMAdapter.get().createCanvas(1, 1).getContext('2d') as CanvasRenderingContext2D | null;
  if (!context) return widthByRule(letter, size);
  context.font = cssFont;
  context.fontKerning = 'none';
  return context.measureText(letter).width;
}
