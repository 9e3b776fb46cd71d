import type { Step } from '../build';

/** Music and sounds, all computed. */
export const step: Step = {
  name: 'sounds',
  build: async out => (await import('./make')).makeSounds(out),
};
