import { Node } from '../Node';
import { registerClass } from '../scene/registry';
import { bitmapFont } from './BitmapFont';
import { fonts } from './fonts';
import { GlyphRow } from './GlyphRow';

/**
 * One line in a bitmap font, for figures that change all the time: a new text moves sprites and nothing else. While the
 * font is not there, it shows nothing.
 */
export class BitmapLabel extends Node {
  private row = this.addChild(new GlyphRow());
  private words = '';
  private fontName = '';
  private sizeOfFont = fonts.size;
  private spacing = 0;

  get text(): string {
    return this.words;
  }

  set text(value: string | number) {
    const text = String(value ?? '');
    if (text === this.words) return;
    this.words = text;
    this.fontsChanged();
  }

  /** Another text in another font, with one drawing. */
  write(text: string, font: string) {
    if (text === this.words && font === this.fontName) return;
    this.words = text;
    this.fontName = font;
    this.fontsChanged();
  }

  /** Name of a bitmap font. */
  get font(): string {
    return this.fontName;
  }

  set font(value: string) {
    if (value === this.fontName) return;
    this.fontName = value;
    this.fontsChanged();
  }

  /** Counts for fonts that can be scaled. */
  get fontSize(): number {
    return this.sizeOfFont;
  }

  set fontSize(value: number) {
    this.sizeOfFont = value;
    this.fontsChanged();
  }

  /** On top of the font's own. */
  get letterSpacing(): number {
    return this.spacing;
  }

  set letterSpacing(value: number) {
    this.spacing = value;
    this.fontsChanged();
  }

  protected override naturalWidth(): number {
    return this.row.length * this.row.scale.x;
  }

  protected override naturalHeight(): number {
    return this.row.visible ? (bitmapFont(this.fontName)?.lineHeight ?? 0) * this.row.scale.y : 0;
  }

  protected override onGray() {
    this.fontsChanged();
  }

  protected override onShow() {
    this.fontsChanged();
  }

  /** Draws the text anew if it, its font or the font's page is another one now. */
  fontsChanged() {
    const font = bitmapFont(this.fontName);
    const { row } = this;
    const before = row.length * row.scale.x;
    row.show(font, this.words, this.spacing, this.looksGray);
    if (font) row.scale.set(font.scaleFor(this.sizeOfFont));
    if (row.length * row.scale.x !== before) this.resized();
  }
}

registerClass('BitmapLabel', BitmapLabel);
