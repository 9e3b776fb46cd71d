import { EInsType } from '#combat/enums';
import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = {
  WbPrize: () => 1,
  WbPrizeLog: () => 'world-boss-101',
  VipSetting: () => EInsType.WorldBoss,
};
