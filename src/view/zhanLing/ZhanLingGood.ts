import { GoodsUtils } from '#items/item/GoodsUtils';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';

/** Goods of a level. */
export class ZhanLingGood extends mui.ui.zhanLing.base.item.ZhanLingGoodUI {
  setData(item: ItemVO) {
    GoodsUtils.regVOCtrlScript(this.uiItem, item, true, false);
  }

  setIsLock(isLocked: boolean) {
    this.imgLock.visible = isLocked;
  }

  /** It glows while it can be taken. */
  addAni(isReady: boolean) {
    this.uiItem.setSKReward(isReady);
  }
}
