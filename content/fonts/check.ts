// Names the letters of the game's texts that no font has: `npx tsx content/fonts/check.ts`.
import { toTraditional } from '../lang/toTraditional';
import { usedLetters } from './characters';
import { type TypefaceName, typeface } from './typefaces';

export function lettersWithoutFont(): string[] {
  const used = [...usedLetters()];
  const missing = (letters: string[], look: TypefaceName) => letters.filter(letter => !typeface(look).glyph(letter));
  return [...missing(used, 'reading'), ...missing(used.map(toTraditional), 'traditional')].sort();
}

if (import.meta.filename === process.argv[1]) {
  const missing = lettersWithoutFont();
  if (missing.length) console.error(`No font has ${missing.join(' ')}`);
  process.exit(missing.length ? 1 : 0);
}
