import type { WindowSamples } from '#gallery/windows';
import { net } from '#protocol';

export const samples: WindowSamples = { RareReward: () => net.CmdRareType.Rare_Type_Mount };
