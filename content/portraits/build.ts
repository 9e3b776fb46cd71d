import type { Step } from '../build';

/** Pictures of the figures themselves: heads for goods and lists, cards, and large ones for their own screens. */
export const step: Step = {
  name: 'portraits',
  inputs: [
    'content/world/companions.ts',
    'content/world/creature',
    'content/world/figure',
    'content/world/heroes.ts',
    'content/world/monsters.ts',
    'content/world/person',
    'content/world/villagers.ts',
    'content/art/atlas.ts',
    'content/art/drawing.ts',
    'content/art/emoji.ts',
    'content/theme/tokens.ts',
  ],
  build: async out => (await import('./make')).makePortraits(out),
};
