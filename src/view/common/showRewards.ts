import type { List } from '#engine/controls/List';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { GoodsGrid } from '../goods/GoodsGrid';
import { type Goods, goodsOf } from './goodsOf';

/** To look at, to be taken now, taken, or not to be had yet. */
export type RewardState = 'plain' | 'ready' | 'taken' | 'locked';

/** Fills a list with goods cells. A tap tells about the goods. Those of an offer catch the light once. */
export function showRewards(list: List, rewards: Goods, state: RewardState = 'plain', isOffer = false) {
  list.itemRender ??= GoodsGrid;
  list.renderHandler = (cell: GoodsGrid) => {
    GoodsUtils.regCtrlScript(cell, true, false);
    cell.showSelect(state === 'taken');
    cell.showLock1(state === 'locked');
    cell.setSKReward(state === 'ready');
    if (isOffer) cell.firstSaoguang();
  };
  list.array = goodsOf(rewards);
}
