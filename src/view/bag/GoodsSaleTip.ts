import { BtnText } from '#frame/texts/captions';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import type { GoodsTip } from '#items/item/goodsTips';
import { ItemProxy } from '#items/item/ItemProxy';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { showAmount } from '../common/showAmount';
import { GoodsComTip } from '../goods/GoodsComTip';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GoodsSaleTip: GoodsTip;
  }
}

/** Sells as many of an item as its owner likes, or takes them apart: whatever its kind allows. */
export class GoodsSaleTip extends GoodsComTip<mui.ui.bag.GoodsSaleTipUI> {
  static readonly NAME = 'GoodsSaleTip';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.bag.GoodsSaleTipUI();
  }

  protected updateGoods() {
    const { goods } = this.tip;
    const action = goods.isCanSale() ? BtnText.Sale : Lang.b110;
    goods.count = goods.getBagCount();
    this.showGoods(this.view.uiItem, goods);
    this.setTitle(action);
    this.view.btnAction.label = action;
  }

  private gainOf(count: number): ItemVO {
    const gain = this.tip.goods.getSalePrice()!;
    gain.count *= count;
    return gain;
  }

  protected override onChoose(count: number) {
    const gain = this.gainOf(count);
    showAmount(this.view.imgGain, this.view.lblGain, gain);
    gain.recycleSelf();
  }

  protected async confirm(count: number) {
    const { goods } = this.tip;
    if (goods.isCanSale()) {
      const gain = this.gainOf(count);
      await ItemProxy.re.sendItemSale(goods.refId, count);
      UIUtil.showReward(gain);
    } else await ItemProxy.re.sendItemSplit([{ refId: goods.refId, count }]);
    this.destroy();
  }
}
