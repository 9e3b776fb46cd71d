/** What a BMFont description tells. Lengths are pixels of the glyph page. */
export interface BitmapFontDescription {
  lineHeight: number;
  pageWidth: number;
  glyphs: GlyphDescription[];
}

export interface GlyphDescription {
  letter: string;
  x: number;
  y: number;
  width: number;
  height: number;
  /** From the pen to the picture's upper left corner. */
  left: number;
  top: number;
  /** From this letter to the next. */
  advance: number;
}

/** Reads a BMFont description in its XML form; null if the text is none. */
export function readBitmapFont(xml: string): BitmapFontDescription | null {
  let lineHeight = 0;
  let pageWidth = 0;
  const glyphs: GlyphDescription[] = [];
  for (const [, tag, text] of xml.matchAll(/<(common|char)\s([^<>]*)>/g)) {
    const numbers = numbersIn(text);
    if (tag === 'common') {
      lineHeight = numbers.lineHeight;
      pageWidth = numbers.scaleW;
    } else glyphs.push(glyphOf(numbers));
  }
  const sound = glyphs.every(glyph => !Object.values(glyph).some(Number.isNaN));
  return lineHeight > 0 && pageWidth > 0 && sound ? { lineHeight, pageWidth, glyphs } : null;
}

const glyphOf = ({ id = 0, x, y, width, height, xoffset = 0, yoffset = 0, xadvance }: Record<string, number>) => ({
  letter: String.fromCodePoint(id > 0 && id <= 0x10ffff ? id : 0),
  x: Number(x),
  y: Number(y),
  width: Number(width),
  height: Number(height),
  left: xoffset,
  top: yoffset,
  advance: Number(xadvance ?? width),
});

/** The attributes of an element; the ones that count are numbers. */
function numbersIn(text: string): Record<string, number> {
  const numbers: Record<string, number> = {};
  for (const [, name, one, other] of text.matchAll(/([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g))
    numbers[name] = Number(one ?? other);
  return numbers;
}
