import type { WindowSamples } from '#gallery/windows';
import { GemSlotInfoVO } from '#hero/gem/GemSlotInfoVO';

const [captain, weapon] = [1000001, 11];

export const samples: WindowSamples = {
  GemDetailsDialog: () => GemSlotInfoVO.create({ generalId: captain, slotRefId: weapon, itemId: 4000003 }),
  GemReplaceDialog: () => [captain, weapon],
};
