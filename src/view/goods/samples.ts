import type { WindowSamples } from '#gallery/windows';
import { ItemFactory } from '#items/item/ItemFactory';

const [diamond, gold, potion, chest, pieces] = [101, 105, 20001, 20018, 20034];
const item = (refId: number, count = 1) => ItemFactory.it.ref2Item(refId, count);

export const samples: WindowSamples = {
  GoodsTipMediator: () => ({ goods: item(chest) }),
  GoodsUseTip2: () => ({ goods: item(potion, 5), choose: { min: 1, max: 5 } }),
  GoodsCompoundTipMediator: () => ({ goods: item(pieces, 12), choose: { min: 1, max: 1 } }),
  GoodsBuyTip: () => ({ price: item(diamond, 20), goods: item(potion), limit: 5, limitTips: '今日限购' }),
  RewardDialog: () => ({ reward: [item(gold, 5000), item(potion, 3), item(chest)] }),
  RewardPreview: () => ({ goods: [item(gold, 5000), item(potion, 3), item(chest)] }),
};
