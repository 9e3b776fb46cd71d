import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = {
  ArenaLineupDialog: () => [3400, []],
  ArenaMatchDialog: null, // a fight follows it
  ArenaRankDialog: () => true,
};
