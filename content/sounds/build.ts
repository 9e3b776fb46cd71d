import type { Step } from '../build';

/** Music and sounds, all computed. */
export const step: Step = {
  name: 'sounds',
  inputs: [],
  build: async out => (await import('./make')).makeSounds(out),
};
