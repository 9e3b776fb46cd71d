import type { WindowSamples } from '#gallery/windows';
import { net } from '#protocol';

export const samples: WindowSamples = { RankFirstPassReward: () => net.CmdRankType.rank_tower };
