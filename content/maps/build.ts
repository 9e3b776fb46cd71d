import type { Step } from '../build';

/** The maps of the world, from the islands' descriptions in `islands/`. */
export const step: Step = {
  name: 'maps',
  inputs: [
    'content/art/atlas.ts',
    'content/art/drawing.ts',
    'content/art/emoji.ts',
    'content/art/pack.ts',
    'content/world/ground',
    'content/world/things',
    'content/world/figure',
    'src/world/map/mapEnums.ts',
  ],
  build: async out => (await import('./make')).makeMaps(out),
};
