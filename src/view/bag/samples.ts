import type { WindowSamples } from '#gallery/windows';
import { EquipVO } from '#hero/equip/EquipVO';
import { ItemFactory } from '#items/item/ItemFactory';

const [chest, choice, coconut] = [20018, 20029, 20010];
const tip = (refId: number) => ({ goods: ItemFactory.it.ref2Item(refId, 5), choose: { min: 1, max: 5 } });

export const samples: WindowSamples = {
  BagMainView: () => undefined,
  GoodsUseTip: () => tip(chest),
  GoodsUseTip1: () => tip(choice),
  GoodsSaleTip: () => tip(coconut),
  EquipOkeDecDialog: () => undefined,
  EquipDecDialog: () =>
    Object.assign(new EquipVO(), { equipId: '1', equipRefId: 5030114, randomAttrRefIds: [401, 203] }),
};
