import { QualityColor } from '#frame/settings/colors';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { GemRefMgr } from '#hero/gem/GemRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { GoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { listGemAttributes } from './aboutGem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GoodsGemTip: GoodsTip;
  }
}

/** A gem in the bag: what it gives, and the way to take it apart. */
export class GoodsGemTip extends BaseMediator<mui.ui.goods.GoodsGemTipUI, GoodsTip> {
  static readonly NAME = 'GoodsGemTip';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.goods.GoodsGemTipUI();
  }

  onInitUI() {
    const { view } = this;
    const { refId } = this._args.goods;
    const gem = GemRefMgr.it.getGemRef(refId);
    if (!gem) return;
    const goods = ItemFactory.it.refId2Item(refId);
    GoodsUtils.regVOCtrlScript(view.item, goods);
    view.lblScore.text = String(gem.score);
    Object.assign(view.lblName, { text: gem.name, color: QualityColor[goods.getQuality()] });
    listGemAttributes(view.listBaseAttr, gem.attrs);
    view.btnBreak.on('click', () => openWindow('GoodsGemBreakTip', [refId, () => this.destroy()]));
  }

  override onClose() {
    this._args.goods.recycleSelf();
  }
}
