import type { WindowSamples } from '#gallery/windows';
import { GemSlotInfoVO } from '#hero/gem/GemSlotInfoVO';
import { ItemFactory } from '#items/item/ItemFactory';

const [captain, weapon, gem] = [1000001, 11, 4000003];

export const samples: WindowSamples = {
  GemDetailsDialog: () => GemSlotInfoVO.create({ generalId: captain, slotRefId: weapon, itemId: gem }),
  GoodsGemTip: () => ({ goods: ItemFactory.it.ref2Item(gem, 5) }),
  GoodsGemBreakTip: () => [gem, () => {}],
  GemReplaceDialog: () => [captain, weapon],
};
