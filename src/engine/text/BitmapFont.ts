import { Rectangle, Texture } from 'pixi.js';
import { grayTexture, paintTogether } from '../load/looks';
import { logger } from '../log';
import { fonts } from './fonts';
import type { BitmapFontDescription, GlyphDescription } from './readBitmapFont';

export interface BitmapFontSettings {
  letterSpacing?: number;
  spaceWidth?: number;
  /** The size at which the font was drawn: texts are then scaled to their own `fontSize`. Else they ignore it. */
  size?: number;
}

/** Nothing to see, only the way to the next letter. */
export interface Glyph {
  texture: Texture | null;
  left: number;
  top: number;
  advance: number;
}

const noGlyph: Glyph = { texture: null, left: 0, top: 0, advance: 0 };

/** Letters that are pictures on a page. Lengths are design pixels, whatever the page's resolution. */
export class BitmapFont {
  readonly lineHeight: number;
  readonly letterSpacing: number;
  readonly size: number;
  private glyphs = new Map<string, Glyph>();

  constructor(
    readonly name: string,
    description: BitmapFontDescription,
    readonly page: Texture,
    { letterSpacing = 0, spaceWidth = 10, size = 0 }: BitmapFontSettings,
  ) {
    const scale = page.orig.width / description.pageWidth;
    this.lineHeight = description.lineHeight * scale;
    this.letterSpacing = letterSpacing;
    this.size = size;
    for (const glyph of description.glyphs) this.glyphs.set(glyph.letter, cutGlyph(page, glyph, scale));
    this.glyphs.set(' ', { ...noGlyph, advance: spaceWidth });
  }

  glyph(letter: string): Glyph {
    let glyph = this.glyphs.get(letter);
    if (!glyph) {
      logger.warn(`The bitmap font "${this.name}" has no "${letter}"`);
      this.glyphs.set(letter, (glyph = noGlyph));
    }
    return glyph;
  }

  /** A letter's picture in grey. All of them are painted at once, so that they are drawn in one go. */
  gray(picture: Texture): Texture {
    paintTogether(
      [...this.glyphs.values()].flatMap(({ texture }) => texture ?? []),
      'gray',
    );
    return grayTexture(picture);
  }

  /** How much larger than drawn a text of this size is. */
  scaleFor(fontSize: number): number {
    return this.size ? fontSize / this.size : 1;
  }
}

/** The page may have lost its empty edges when it was packed: what reached into them is cut off here too. */
function cutGlyph(page: Texture, { x, y, width, height, left, top, advance }: GlyphDescription, scale: number): Glyph {
  const kept = page.trim ?? { x: 0, y: 0, width: page.frame.width, height: page.frame.height };
  const startX = Math.max(x * scale, kept.x);
  const startY = Math.max(y * scale, kept.y);
  const endX = Math.min((x + width) * scale, kept.x + kept.width);
  const endY = Math.min((y + height) * scale, kept.y + kept.height);
  const frame = new Rectangle(
    page.frame.x + startX - kept.x,
    page.frame.y + startY - kept.y,
    endX - startX,
    endY - startY,
  );
  return {
    texture: frame.width > 0 && frame.height > 0 ? new Texture({ source: page.source, frame }) : null,
    left: left * scale + startX - x * scale,
    top: top * scale + startY - y * scale,
    advance: advance * scale,
  };
}

const registered = new Map<string, BitmapFont>();

/**
 * From now on, texts whose `font` is this name are drawn with these pictures, until the page is destroyed; a font of the
 * same name is replaced.
 */
export function registerBitmapFont(
  name: string,
  description: BitmapFontDescription,
  page: Texture,
  settings: BitmapFontSettings = {},
) {
  const font = new BitmapFont(name, description, page, settings);
  registered.set(name, font);
  fonts.changed();
  page.once('destroy', () => {
    if (registered.get(name) !== font) return;
    registered.delete(name);
    fonts.changed();
    fonts.onChange(); // at once: nothing may be drawn from a destroyed page
  });
}

export const bitmapFont = (name: string): BitmapFont | undefined => registered.get(name);
