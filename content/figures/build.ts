import type { Step } from '../build';

/** Everything that stands, walks or shines in the world: figures, effects, ground and props. */
export const step: Step = {
  name: 'figures',
  build: async out => (await import('./make')).makeFigures(out),
};
