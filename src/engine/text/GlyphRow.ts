import { Container, Texture } from 'pixi.js';
import { LeafSprite } from '../LeafSprite';
import type { BitmapFont } from './BitmapFont';
import { lettersOf } from './measure';

/** A line of bitmap letters, a sprite each. Sprites are kept when the text gets shorter. */
export class GlyphRow extends Container {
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
    let used = 0;
    this.length = 0;
    if (font && text) {
      let x = 0;
      for (const letter of lettersOf(text)) {
        const { texture, left, top, advance } = font.glyph(letter);
        if (texture) this.put(used++, gray ? font.gray(texture) : texture, x + left, top);
        x += advance + spacing;
      }
      this.length = Math.max(0, x - spacing);
    }
    for (let index = used; index < this.children.length; index++) this.put(index, Texture.EMPTY, 0, 0);
  }

  private put(index: number, texture: Texture, x: number, y: number) {
    const sprite = (this.children[index] as LeafSprite) ?? this.addChild(new LeafSprite());
    sprite.texture = texture;
    sprite.visible = texture !== Texture.EMPTY;
    sprite.position.set(x, y);
  }
}

/** How long a text would be, in the font's own size. */
export function glyphLength(font: BitmapFont, text: string, extraSpacing = 0): number {
  const spacing = extraSpacing + font.letterSpacing;
  let length = 0;
  for (const letter of lettersOf(text)) length += font.glyph(letter).advance + spacing;
  return text ? Math.max(0, length - spacing) : 0;
}
