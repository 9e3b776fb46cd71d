import { EFnId } from '#frame/enums/EFnId';
import type { WindowSamples } from '#gallery/windows';
import { ItemFactory } from '#items/item/ItemFactory';

const wood = 104;

export const samples: WindowSamples = {
  TeamBuildBatchDialog: () => {
    const unit = ItemFactory.it.ref2Item(wood, 1);
    return { fnId: EFnId.Team, price: unit, goods: unit, itemId: wood, limit: 5 };
  },
};
