import type { Step } from '../build';

/** Everything that stands, walks or shines in the world: figures, effects, ground and props. */
export const step: Step = {
  name: 'world',
  inputs: [
    'content/art/atlas.ts',
    'content/art/drawing.ts',
    'content/art/emoji.ts',
    'content/art/pack.ts',
    'content/fonts/typefaces.ts',
  ],
  build: async out => (await import('./make')).makeWorld(out),
};
