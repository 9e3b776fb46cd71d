import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = { MonthlyCardAdDialog: () => () => {} };
