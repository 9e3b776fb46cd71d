import type { Step } from '../build';

/** All pictures of windows and screens. */
export const step: Step = {
  name: 'art',
  build: async out => (await import('./make')).makeArt(out),
};
