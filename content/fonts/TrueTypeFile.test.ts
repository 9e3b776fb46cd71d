import { create, type Font, type Glyph } from 'fontkit';
import subsetFont from 'subset-font';
import { expect, test } from 'vitest';
import { trueTypeFile } from './TrueTypeFile';
import { typeface } from './typefaces';

test('letters of several fonts keep their shape and width in one file, also when it is packed', async () => {
  const letters = [...'8iÉ橘帆，谰'];
  const glyphs = new Map<string, Glyph>(letters.map(letter => [letter, typeface('display').glyph(letter)!]));
  const file = trueTypeFile({ name: 'Test', ascent: 900, descent: -200, glyphs });
  for (const font of [file, await subsetFont(file, letters.join(''), { targetFormat: 'woff2' })].map(
    data => create(data) as Font,
  )) {
    expect([font.ascent, font.descent, font.unitsPerEm]).toEqual([900, -200, 1000]);
    for (const letter of letters) {
      const [was, is] = [glyphs.get(letter)!, font.glyphForCodePoint(letter.codePointAt(0)!)];
      expect(is.advanceWidth, letter).toBe(Math.round(was.advanceWidth));
      for (const side of ['minX', 'maxX', 'minY', 'maxY'] as const)
        expect(Math.abs(is.bbox[side] - was.bbox[side]), letter + side).toBeLessThan(2);
      expect(is.path.commands.filter(({ command }) => command === 'moveTo').length).toBe(
        was.path.commands.filter(({ command }) => command === 'moveTo').length,
      );
    }
  }
});
