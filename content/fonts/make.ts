// Makes the font files that the game loads.
import { mkdir, writeFile } from 'node:fs/promises';
import { codeOf, kept } from '../kept';
import { basics, everyday, everydayTraditional, usedLetters } from './characters';
import { lettersWithoutFont } from './check';
import { firstLetters } from './firstLetters';
import { type FontFile, packApart, packFont } from './packFont';

interface GameFont extends FontFile {
  /** What it has beside the letters of the game's own texts. */
  letters: () => string;
}

const files: GameFont[] = [
  { name: 'BenmoJianzi', look: 'display', letters: everyday, ascent: 923, descent: -220 },
  { name: 'Reading', look: 'reading', letters: everyday, ascent: 1000, descent: -240 },
  { name: 'MSJHBD', look: 'traditional', letters: everydayTraditional, ascent: 1000, descent: -240 },
];

/** Browsers look at a font's content, not at the ending of its name, so the files are packed as WOFF2. */
export async function makeFonts(out: string): Promise<void> {
  await mkdir(`${out}/res/ttf`, { recursive: true });
  const used = [...usedLetters()].sort().join('');
  const whole = files.map(({ letters, ...file }) => write(out, file, basics + letters() + used));
  const small = firstLetters().then(first =>
    Promise.all(
      files.map(({ letters: _many, ...file }) => write(out, { ...file, name: `${file.name}-first` }, first[file.look])),
    ),
  );
  await Promise.all([...whole, small]);
  const missing = lettersWithoutFont();
  if (missing.length) console.warn(`content: no font has ${missing.join(' ')}`);
}

const write = async (out: string, file: FontFile, letters: string) =>
  writeFile(`${out}/res/ttf/${file.name}.ttf`, await packed(file, letters));

/** Packing takes its time and the letters seldom change. */
function packed(file: FontFile, all: string): Promise<Buffer> {
  const letters = [...new Set(all)].sort().join('');
  const pack = letters.length > 1000 ? packApart : packFont;
  return kept(codeOf('fonts/TrueTypeFile.ts', 'fonts/typefaces.ts'), [file, letters], () => pack(file, letters));
}
