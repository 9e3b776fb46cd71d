// The typefaces that we ship, and the outlines of their letters.
import { readdirSync, readFileSync } from 'node:fs';
import { create, type Font } from 'fontkit';

const packages = 'node_modules/@fontsource';

/** The package splits a big typeface into many files; the first that has a letter gives it. */
const filesOf = (name: string, ending: string) => {
  const folder = `${packages}/${name}/files`;
  const files = readdirSync(folder).filter(file => file.endsWith(`${ending}-normal.woff2`));
  const isWhole = (file: string) => (/-(chinese-\w+|latin)-/.test(file) ? 0 : 1);
  return files.sort((a, b) => isWhole(a) - isWhole(b)).map(file => `${folder}/${file}`);
};

const lilita = () => filesOf('lilita-one', '400');
const kuaile = () => filesOf('zcool-kuaile', '400');
const noto = () => filesOf('noto-sans-sc', '700');
const notoTraditional = () => filesOf('noto-sans-hk', '700');

/** Display: short, playful words and numbers. Reading: sentences. Traditional: the same as Hong Kong writes them. */
const sources = {
  display: () => [...lilita(), ...kuaile(), ...noto()],
  reading: noto,
  traditional: () => [...notoTraditional(), ...noto()],
};
export type TypefaceName = keyof typeof sources;

/** Several fonts as one: each letter comes from the first that has it. All are drawn on a square of 1000. */
export class Typeface {
  static readonly square = 1000;
  private fonts: Font[] = [];
  private waiting: string[];

  constructor(files: string[]) {
    this.waiting = [...files];
  }

  glyph(letter: string) {
    const code = letter.codePointAt(0)!;
    for (let index = 0; ; index++) {
      if (index === this.fonts.length) {
        const next = this.waiting.shift();
        if (!next) return undefined;
        this.fonts.push(create(readFileSync(next)) as Font);
      }
      if (this.fonts[index].hasGlyphForCodePoint(code)) return this.fonts[index].glyphForCodePoint(code);
    }
  }
}

const known = new Map<TypefaceName, Typeface>();

export function typeface(name: TypefaceName): Typeface {
  let face = known.get(name);
  if (!face) known.set(name, (face = new Typeface(sources[name]())));
  return face;
}

/** A line of text as the data of an SVG path. It stands on y = 0 and is centred on x = 0. */
export function outline(text: string, size: number, name: TypefaceName = 'display'): { path: string; width: number } {
  const scale = size / Typeface.square;
  const glyphs = [...text].map(letter => {
    const glyph = typeface(name).glyph(letter);
    if (!glyph) throw new Error(`No font has the letter ${letter}`);
    return glyph;
  });
  const width = glyphs.reduce((sum, glyph) => sum + glyph.advanceWidth, 0);
  let pen = -width / 2;
  const parts = glyphs.map(glyph => {
    const moved = glyph.path.translate(pen, 0).scale(scale, -scale).toSVG();
    pen += glyph.advanceWidth;
    return moved;
  });
  return { path: parts.join(''), width: width * scale };
}
