import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { SelectShopItemRef } from '#shop/selectShop/SelectShopProxy';
import type { GoodsGrid } from '../goods/GoodsGrid';

/** What has been chosen for a place, or a plus. */
export function showPlace(cell: GoodsGrid, row: Partial<SelectShopItemRef> | null, hasTip: boolean) {
  const item = row?.item ? ItemFactory.it.key2Item(row.item) : null;
  GoodsUtils.regVOCtrlScript(cell, item, hasTip && !!item, false);
  if (!item) cell.setIcon('').setCount('').setQualitySkin('ui/itemBox/djk_zhanwei.png');
  cell.showAdd(!item);
}
