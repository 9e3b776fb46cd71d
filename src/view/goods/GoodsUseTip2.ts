import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { GoodsTip } from '#items/item/goodsTips';
import { goodsObtainTip } from '#items/item/goodsTips';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { GoodsComTip } from './GoodsComTip';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GoodsUseTip2: GoodsTip;
  }
}

/** Uses as many of an item as its owner likes. */
export class GoodsUseTip2 extends GoodsComTip<mui.ui.goods.GoodsUseTip2UI> {
  static readonly NAME = 'GoodsUseTip2';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.goods.GoodsUseTip2UI();
  }

  protected updateGoods() {
    const { goods } = this.tip;
    goods.count = goods.getBagCount();
    this.showGoods(this.view.uiItem, goods);
  }

  protected async confirm(count: number) {
    const { goods, extra } = this.tip;
    goods.count = count;
    if (!goods.isEnough()) return goodsObtainTip(goods);
    const reply = await ItemProxy.re.sendItemUse(goods.refId, count, extra ? String(extra) : '');
    if (!reply) return;
    if (reply.rewards.length) UIUtil.showTips(Lang.a22); // without rewards the bag has said so
    this.destroy();
    ViewMgr.it.popByName('GoodsTipMediator');
  }
}
