import type { WindowSamples } from '#gallery/windows';
import type { SelectShopRef } from '#shop/selectShop/SelectShopProxy';

const bundle = { refId: 1, name: '自选小箱', selectReward1: 1, selectReward2: 1, selectReward3: 0 } as SelectShopRef;

export const samples: WindowSamples = { SelectShopDialog: () => ({ bundle, choice: [null, null] }) };
