// Names the letters of the game's sources that no font has: `npx tsx content/fonts/check.ts`.
import { usedLetters } from './characters';
import { typeface } from './typefaces';

export const lettersWithoutFont = () => [...usedLetters()].filter(letter => !typeface('reading').glyph(letter)).sort();

if (import.meta.filename === process.argv[1]) {
  const missing = lettersWithoutFont();
  if (missing.length) console.error(`No font has ${missing.join(' ')}`);
  process.exit(missing.length ? 1 : 0);
}
