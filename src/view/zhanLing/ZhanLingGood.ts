import { GoodsUtils } from '#items/item/GoodsUtils';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import type { GoodsGrid } from '../goods/GoodsGrid';

/** Goods of a level. */
export class ZhanLingGood extends mui.ui.zhanLing.base.item.ZhanLingGoodUI {
  private get grid(): GoodsGrid {
    return this.uiItem as GoodsGrid;
  }

  setData(item: ItemVO) {
    GoodsUtils.regVOCtrlScript(this.grid, item, true, false);
  }

  setIsLock(isLocked: boolean) {
    this.imgLock.visible = isLocked;
  }

  /** It glows while it can be taken. */
  addAni(isReady: boolean) {
    this.grid.setSKReward(isReady);
  }
}
