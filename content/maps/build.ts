import type { Step } from '../build';

/** The maps of the world, from the islands' descriptions in `islands/`. */
export const step: Step = {
  name: 'maps',
  build: async out => (await import('./make')).makeMaps(out),
};
