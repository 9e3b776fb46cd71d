import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = { SuitStage: () => [1, 1] };
