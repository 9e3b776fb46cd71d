import { Container, Texture } from 'pixi.js';
import { Mosaic, placeSize } from '../Mosaic';
import type { BitmapFont } from './BitmapFont';
import { lettersOf } from './measure';

type Collecting = Parameters<Container['collectRenderables']>;

/** A line of bitmap letters. */
export class GlyphRow extends Container {
  override renderPipeId = 'mosaic';
  readonly mosaic = new Mosaic(this);
  /** How long the shown text is, in the font's own size. */
  length = 0;
  private font: BitmapFont | undefined;
  private letters = '';
  private spacing = 0;
  private gray = false;

  /** Without a font, nothing. */
  show(font: BitmapFont | undefined, text: string, extraSpacing: number, gray: boolean) {
    const spacing = extraSpacing + (font?.letterSpacing ?? 0);
    if (font === this.font && text === this.letters && spacing === this.spacing && gray === this.gray) return;
    this.font = font;
    this.letters = text;
    this.spacing = spacing;
    this.gray = gray;
    const letters = font ? lettersOf(text) : [];
    const { mosaic } = this;
    // Numbers are written again and again: tiles are kept when a text gets shorter.
    if (letters.length > mosaic.tiles.length) {
      mosaic.clear(letters.length);
      mosaic.places = new Float32Array(letters.length * placeSize);
    }
    let x = 0;
    for (let index = 0; index < mosaic.tiles.length; index++) {
      const glyph = index < letters.length ? font!.glyph(letters[index]) : null;
      const texture = glyph?.texture ?? Texture.EMPTY;
      mosaic.setTexture(index, gray && glyph?.texture ? font!.gray(texture) : texture);
      if (!glyph) continue;
      mosaic.places.set([1, 0, 0, 1, x + glyph.left, glyph.top, 1], index * placeSize);
      x += glyph.advance + spacing;
    }
    this.length = Math.max(0, x - spacing);
    this._onUpdate();
  }

  get bounds() {
    return this.mosaic.bounds;
  }

  override collectRenderables(...[instructions, renderer]: Collecting) {
    if (this.globalDisplayStatus >= 7) renderer.renderPipes.mosaic.addRenderable(this, instructions);
  }
}

/** How long a text would be, in the font's own size. */
export function glyphLength(font: BitmapFont, text: string, extraSpacing = 0): number {
  const spacing = extraSpacing + font.letterSpacing;
  let length = 0;
  for (const letter of lettersOf(text)) length += font.glyph(letter).advance + spacing;
  return text ? Math.max(0, length - spacing) : 0;
}
