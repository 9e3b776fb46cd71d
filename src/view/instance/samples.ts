import type { WindowSamples } from '#gallery/windows';
import { ItemFactory } from '#items/item/ItemFactory';

const rewards = () => [105, 20001, 20018, 101].map((refId, index) => ItemFactory.it.ref2Item(refId, 5 ** index));

export const samples: WindowSamples = {
  InsMainView: null, // it belongs to a fight, which a flow of its own plays
  InsMiniMapDialog: () => [true, true],
  BattleResultWin: () => ({ isFb: true, rewards: rewards() }),
  BattleResultFail: () => ({ isFb: true }),
  SceneNpcBossDialog: null,
};
