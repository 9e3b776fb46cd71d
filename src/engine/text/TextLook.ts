import { Color } from 'pixi.js';
import { fonts } from './fonts';
import { lettersOf, measureLetter, widthsOf } from './measure';

/** How letters look. */
export interface TextStyle {
  /** Empty: the default font. */
  font: string;
  fontSize: number;
  color: string;
  /** Colours from the top to the foot of the letters, in place of `color`. */
  colors: readonly string[] | null;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  /** Width of the outline; half of it lies outside the letters. */
  stroke: number;
  strokeColor: string;
  letterSpacing: number;
}

/** A style made ready to measure and draw with. Equal styles share one. */
export class TextLook {
  readonly cssFont: string;
  private readonly widths: Map<string, number>;

  constructor(
    readonly style: Readonly<TextStyle>,
    readonly key: string,
  ) {
    const { italic, bold, fontSize, font } = style;
    this.cssFont = `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${fontSize}px ${fonts.chain(font)}`;
    this.widths = widthsOf(this.cssFont);
  }

  /** Of one letter, with the space behind it. */
  widthOf(letter: string): number {
    let width = this.widths.get(letter);
    if (width === undefined) {
      width = measureLetter(letter, this.cssFont, this.style.fontSize);
      this.widths.set(letter, width);
    }
    return width + this.style.letterSpacing;
  }

  /** Of a text, with the space behind each letter. */
  measure(text: string): number {
    let width = 0;
    for (const letter of lettersOf(text)) width += this.widthOf(letter);
    return width;
  }
}

let epoch = -1;
const looks = new Map<string, TextLook>();

export function lookOf(style: TextStyle, gray = false): TextLook {
  if (epoch !== fonts.epoch) {
    epoch = fonts.epoch;
    looks.clear();
  }
  const { font, fontSize, color, colors, bold, italic, underline, stroke, strokeColor, letterSpacing } = style;
  const flags = (bold ? 1 : 0) + (italic ? 2 : 0) + (underline ? 4 : 0) + (gray ? 8 : 0);
  const key = `${font}|${fontSize}|${color}|${colors ?? ''}|${flags}|${stroke}|${strokeColor}|${letterSpacing}`;
  let look = looks.get(key);
  if (!look) looks.set(key, (look = new TextLook(gray ? grayStyle(style) : { ...style }, key)));
  return look;
}

const grayStyle = (style: TextStyle): TextStyle => ({
  ...style,
  color: grayColor(style.color),
  colors: style.colors?.map(grayColor) ?? null,
  strokeColor: grayColor(style.strokeColor),
});

function grayColor(color: string): string {
  try {
    const [red, green, blue] = Color.shared.setValue(color).toUint8RgbArray();
    const light = Math.round(red * 0.31 + green * 0.61 + blue * 0.08);
    return `rgb(${light},${light},${light})`;
  } catch {
    return '#888888'; // no colour at all
  }
}
