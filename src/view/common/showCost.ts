import { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { ItemVO } from '#items/item/ItemVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { GoodsGrid } from '../goods/GoodsGrid';
import { followBag } from './followBag';
import { GoodsCostListScript } from './GoodsCostListScript';
import { GoodsCostScript } from './GoodsCostScript';
import { type Goods, goodsOf } from './goodsOf';

/**
 * Shows held and needed goods in whatever the scene has for them: a cost, a row of costs, a goods cell, a list of cells.
 * It follows the bag, and so does the red point on the button that pays. Without a cost there is nothing to see.
 */
export function showCost(place: Node, cost: Goods, button?: Node) {
  const items = goodsOf(cost);
  place.visible = items.length > 0;
  followBag(place, () => {
    draw(place, items);
    if (button) RPMgr.setIcon(items.length > 0 && items.every(item => item.isEnough()), button);
  });
}

function draw(place: Node, items: ItemVO[]) {
  if (place instanceof GoodsGrid) GoodsUtils.regVOCtrlScript(place, items[0] ?? null, true, true);
  else if (place instanceof List) {
    place.itemRender ??= GoodsGrid;
    place.renderHandler = cell => void GoodsUtils.regCtrlScript(cell, true, true);
    place.array = items;
  } else if (place.getNodeByName('hbox')) {
    place.dataSource = items[0] ?? null;
    UIUtil.regScriptFlush(place, GoodsCostScript);
  } else {
    place.dataSource = items;
    UIUtil.regScriptFlush(place, GoodsCostListScript);
  }
}
