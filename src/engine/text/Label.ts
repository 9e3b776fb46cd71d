import { registerClass } from '../scene/registry';
import { bitmapFont } from './BitmapFont';
import { type Flow, flowPieces } from './flow';
import { GlyphRow, glyphLength } from './GlyphRow';
import { translated } from './language';
import { lettersOf } from './measure';
import { lookOf, type TextLook, type TextStyle } from './TextLook';
import { TextNode } from './TextNode';

/** Smaller letters than these are not readable: a shrinking text ends here. */
const smallestSize = 10;

/**
 * A text in one style. `font` may also name a bitmap font; then colours, wrapping and outline do not count. It takes
 * taps only when somebody listens to it, so that a caption never keeps them from what it stands on.
 */
export class Label extends TextNode {
  private words = '';
  private overflowing: 'visible' | 'hidden' | 'shrink' = 'visible';
  private glyphs: GlyphRow | null = null;

  get text(): string {
    return this.words;
  }

  set text(value: string | number) {
    const text = translated(String(value ?? ''));
    if (text === this.words) return;
    this.words = text;
    this.changed(true);
  }

  /** What happens to a text larger than the node's own size: `hidden` ends it with "…", `shrink` makes it smaller. */
  get overflow(): 'visible' | 'hidden' | 'shrink' {
    return this.overflowing;
  }

  set overflow(value: 'visible' | 'hidden' | 'shrink') {
    this.overflowing = value;
    this.changed(true);
  }

  /** What the eye reads. */
  get shownText(): string {
    return this.words;
  }

  /** In the colour of the style, unless a subclass shows something else. */
  protected shownStyle(): TextStyle {
    return this.styling;
  }

  protected override layOut(): Flow {
    const font = bitmapFont(this.font);
    if (font) {
      const scale = font.scaleFor(this.fontSize);
      const width = glyphLength(font, this.shownText, this.letterSpacing) * scale;
      return { lines: [], width, height: font.lineHeight * scale };
    }
    const flow = this.flowText(this.shownText, this.fontSize, this.wordWrap);
    if (this.overflowing === 'visible' || this.fits(flow)) return flow;
    return this.overflowing === 'shrink' ? this.shrunk(flow) : this.shortened(flow);
  }

  private flowText(text: string, fontSize: number, wrap: boolean): Flow {
    const room = wrap && this.hasOwnWidth ? this.width : Number.POSITIVE_INFINITY;
    return flowPieces([{ text, look: this.lookFor(fontSize) }], room, this.leading, this.align);
  }

  private lookFor(fontSize: number): TextLook {
    const style = this.shownStyle();
    return lookOf(fontSize === style.fontSize ? style : { ...style, fontSize }, this.looksGray);
  }

  private fits({ width, height }: Flow): boolean {
    return !(this.hasOwnWidth && width > this.width) && !(this.hasOwnHeight && height > this.height);
  }

  private shrunk(flow: Flow): Flow {
    let size = this.fontSize;
    while (size > smallestSize && !this.fits(flow)) {
      const tooWide = this.hasOwnWidth && !this.wordWrap ? this.width / flow.width : 1;
      size = Math.max(smallestSize, Math.min(size - 1, Math.floor(size * tooWide)));
      flow = this.flowText(this.shownText, size, this.wordWrap);
    }
    return flow;
  }

  private shortened({ lines }: Flow): Flow {
    const fitting = lines.filter(line => !this.hasOwnHeight || line.y + line.height <= this.height);
    const kept = fitting.length ? fitting : lines.slice(0, 1);
    const room = this.hasOwnWidth ? this.width : Number.POSITIVE_INFINITY;
    const texts = kept.map(({ runs, width }, index) => {
      const goesOn = index === kept.length - 1 && kept.length < lines.length;
      return goesOn || width > room ? this.endEarly(runs[0].text, room) : runs[0].text;
    });
    return this.flowText(texts.join('\n'), this.fontSize, false);
  }

  private endEarly(text: string, room: number): string {
    const look = this.lookFor(this.fontSize);
    const letters = lettersOf(text.trimEnd());
    let width = look.measure(text.trimEnd()) + look.widthOf('…') - this.letterSpacing;
    while (letters.length && width > room) width -= look.widthOf(letters.pop()!);
    return `${letters.join('')}…`;
  }

  protected override drawFlow(flow: Flow, x: number, y: number) {
    super.drawFlow(flow, x, y);
    const font = bitmapFont(this.font);
    if (font) this.glyphs ??= this.addChildAt(new GlyphRow(), 0);
    if (!this.glyphs) return;
    this.glyphs.show(font, this.shownText, this.letterSpacing, this.looksGray);
    this.glyphs.position.set(x, y);
    if (font) this.glyphs.scale.set(font.scaleFor(this.fontSize));
  }
}

registerClass('Label', Label);
