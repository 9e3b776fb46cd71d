import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { followBag } from '../../../common/followBag';

/** How much the player holds of a shop's currency. */
export class ShopCurItem extends mui.ui.shop.shop.item.ShopCurItemUI {
  setData(refId: number) {
    this.imgIcon.skin = ItemFactory.it.refId2Item(refId).getIcon();
    followBag(this, () => {
      this.lbNum.text = ItemProxy.re.getCount(refId);
    });
  }
}
