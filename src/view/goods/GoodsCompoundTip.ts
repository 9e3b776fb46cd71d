import { type ItemCompoundRef, ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import type { GoodsTip } from '#items/item/goodsTips';
import { goodsObtainTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { GoodsComTip } from './GoodsComTip';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GoodsCompoundTipMediator: GoodsTip;
  }
}

/** Makes wholes of pieces. */
export class GoodsCompoundTip extends GoodsComTip<mui.ui.goods.GoodsCompoundTipUI> {
  static readonly NAME = 'GoodsCompoundTipMediator';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.goods.GoodsCompoundTipUI();
  }

  private get recipe(): ItemCompoundRef {
    return ItemRefMgr.it.getItemCompoundRef(this.tip.goods.getEffectNum())!;
  }

  protected updateGoods() {
    this.showGoods(this.view.goodsGrid, ItemFactory.it.key2Item(this.recipe.targetGoods)!);
  }

  protected override onChoose(count: number) {
    const { imgCost, lblCost } = this.view;
    const cost = ItemFactory.it.key2Item(this.recipe.reqGoods, count)!;
    const held = cost.getBagCount();
    imgCost.skin = cost.getIcon();
    lblCost.text = `${held}/${cost.count}`;
    lblCost.color = held >= cost.count ? '#118f01' : '#db0000';
  }

  protected async confirm(count: number) {
    const { refId, reqGoods } = this.recipe;
    const cost = ItemFactory.it.key2Item(reqGoods, count)!;
    if (!cost.isEnough()) return goodsObtainTip(cost);
    await ItemProxy.re.sendItemCompound(refId, count);
    UIUtil.showTips(Lang.w183);
    this.destroy();
  }
}
