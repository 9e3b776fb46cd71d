import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = { GmSpineView: () => 1 };
