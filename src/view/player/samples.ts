import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = { PlayerLevelDialog: () => 37 };
