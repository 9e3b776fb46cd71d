import { copyFile } from 'node:fs/promises';
import type { Step } from '../build';
import { loginLetters, usedLetters } from './characters';

/** The fonts of texts, with all letters that the sources use, and the fonts whose letters are pictures. */
export const step: Step = {
  name: 'fonts',
  inputs: ['content/LICENCES.md'],
  state: () => [...usedLetters()].sort().join('') + [...loginLetters()].sort().join(''),
  async build(out) {
    const [{ makeFonts }, { makeBitmapFonts }] = await Promise.all([import('./make'), import('./bitmapFonts')]);
    // Letters may only be passed on together with their licence.
    await Promise.all([makeFonts(out), makeBitmapFonts(out), copyFile('content/LICENCES.md', `${out}/licences.txt`)]);
  },
};
