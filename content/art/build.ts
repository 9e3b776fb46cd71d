import type { Step } from '../build';

/** All pictures of windows and screens. */
export const step: Step = {
  name: 'art',
  inputs: [
    'content/theme',
    'content/fonts/typefaces.ts',
    'content/world/figure/Part.ts',
    'content/world/figure/clay.ts',
    'content/world/figure/colours.ts',
    'content/world/person/coats.ts',
    'content/world/person/hats.ts',
    'content/world/person/weapons.ts',
  ],
  build: async out => (await import('./make')).makeArt(out),
};
