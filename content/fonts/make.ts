// Makes the font files that the game loads.
import { mkdir, writeFile } from 'node:fs/promises';
import type { Glyph } from 'fontkit';
import subsetFont from 'subset-font';
import { codeOf, kept } from '../kept';
import { basics, everyday, everydayTraditional, usedLetters } from './characters';
import { lettersWithoutFont } from './check';
import { firstLetters } from './firstLetters';
import { trueTypeFile } from './TrueTypeFile';
import { type TypefaceName, typeface } from './typefaces';

interface FontFile {
  /** The file is `res/ttf/<name>.ttf`, and the name is also the family's. */
  name: string;
  look: TypefaceName;
  /** What it has beside the letters of the game's own texts. */
  letters: () => string;
  ascent: number;
  descent: number;
}

const files: FontFile[] = [
  { name: 'BenmoJianzi', look: 'display', letters: everyday, ascent: 923, descent: -220 },
  { name: 'Reading', look: 'reading', letters: everyday, ascent: 1000, descent: -240 },
  { name: 'MSJHBD', look: 'traditional', letters: everydayTraditional, ascent: 1000, descent: -240 },
];

/** Browsers look at a font's content, not at the ending of its name, so the files are packed as WOFF2. */
export async function makeFonts(out: string): Promise<void> {
  await mkdir(`${out}/res/ttf`, { recursive: true });
  const used = [...usedLetters()].sort().join('');
  const missing = lettersWithoutFont();
  if (missing.length) console.warn(`content: no font has ${missing.join(' ')}`);
  const first = await firstLetters();
  await Promise.all(
    files.flatMap(file => [
      write(out, file, basics + file.letters() + used),
      write(out, { ...file, name: `${file.name}-first` }, first[file.look]),
    ]),
  );
}

const write = async (out: string, file: FontFile, letters: string) =>
  writeFile(`${out}/res/ttf/${file.name}.ttf`, await packed(file, letters));

/** Packing takes seconds and the letters seldom change. */
function packed(file: FontFile, all: string): Promise<Buffer> {
  const letters = [...new Set(all)].sort();
  return kept(codeOf('fonts/TrueTypeFile.ts', 'fonts/typefaces.ts'), [file, letters.join('')], async () => {
    const glyphs = new Map<string, Glyph>();
    for (const letter of letters) {
      const glyph = typeface(file.look).glyph(letter);
      if (glyph) glyphs.set(letter, glyph);
    }
    return subsetFont(trueTypeFile({ ...file, glyphs }), [...glyphs.keys()].join(''), { targetFormat: 'woff2' });
  });
}
