import type { Step } from '../build';

/** Pictures of the figures themselves: heads for goods and lists, cards, and large ones for their own screens. */
export const step: Step = {
  name: 'portraits',
  build: async out => (await import('./make')).makePortraits(out),
};
