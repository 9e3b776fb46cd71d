import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = {
  PirateReportDetailsView: () => [1],
  PirateReportUpLevelDialog: () => 101,
};
