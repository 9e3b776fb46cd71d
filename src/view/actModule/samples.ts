import type { WindowSamples } from '#gallery/windows';

/** Without an activity there is nothing to rank. */
export const samples: WindowSamples = { ActRankView: null, ActRankReward: null };
