import type { Step } from '../build';

/** The fonts of texts, with all letters that the sources use, and the fonts whose letters are pictures. */
export const step: Step = {
  name: 'fonts',
  inputs: ['content', 'src', 'backend'],
  async build(out) {
    const [{ makeFonts }, { makeBitmapFonts }] = await Promise.all([import('./make'), import('./bitmapFonts')]);
    await Promise.all([makeFonts(out), makeBitmapFonts(out)]);
  },
};
