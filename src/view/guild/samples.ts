import type { WindowSamples } from '#gallery/windows';
import { EModifyType } from '#guild/guild/enums';

export const samples: WindowSamples = {
  GuildModifyDialig: () => EModifyType.Declaration,
  GuildGroupPurchase: null, // closes itself while nothing is on offer
};
