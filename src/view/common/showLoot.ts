import type { List } from '#engine/controls/List';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { GoodsGrid } from '../goods/GoodsGrid';
import { type Goods, goodsOf } from './goodsOf';

/** Goods one by one, without numbers. A tap tells about them. */
export function showLoot(list: List, goods: Goods) {
  list.itemRender ??= GoodsGrid;
  list.renderHandler = (cell: GoodsGrid) => {
    GoodsUtils.regCtrlScript(cell, true);
    cell.setCount('');
  };
  list.array = goodsOf(goods);
}
