import type { TextInput } from '#engine/text/TextInput';
import { QualityColor } from '#frame/settings/colors';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { spend } from '#net/spend';

type Opening = [refId: number, done: () => void];

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The gem's item, and what follows when some were taken apart. */
    GoodsGemBreakTip: Opening;
  }
}

/** How many of a gem are taken apart. */
export class GoodsGemBreakTip extends BaseMediator<mui.ui.goods.GoodsGemBreakTipUI, Opening> {
  static readonly NAME = 'GoodsGemBreakTip';
  private count = 1;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.goods.GoodsGemBreakTipUI();
  }

  private get input(): TextInput {
    return this.view.chooseCount.findNode('input') as TextInput;
  }

  onInitUI() {
    const { view } = this;
    const goods = ItemFactory.it.refId2Item(this._args[0]);
    GoodsUtils.regVOCtrlScript(view.item, goods);
    view.lbDesc.text = goods.getDesc();
    Object.assign(view.lblName, { text: goods.getName(), color: QualityColor[goods.getQuality()] });
    const most = () => this.getMaxNum();
    const ways = {
      btnDel: () => Math.max(1, this.count - 1),
      btnAdd: () => Math.min(most(), this.count + 1),
      btnMin: () => 1,
      btnMax: most,
    };
    for (const [name, next] of Object.entries(ways))
      view.chooseCount.findNode(name)!.on('click', () => this.choose(next()));
    for (const news of ['input', 'change']) this.input.on(news, () => this.choose(this.typed));
    view.btnOK.on('click', () => void spend(view.btnOK, () => this.split()));
    this.updateNum();
  }

  /** What is no whole number counts as the one below it, and letters as 0. */
  private get typed(): number {
    return Math.min(this.getMaxNum(), Math.max(1, Math.floor(Number(this.input.text)) || 0));
  }

  getMaxNum(): number {
    return ItemProxy.re.getCount(this._args[0]);
  }

  private choose(count: number) {
    this.count = count;
    this.updateNum();
  }

  updateNum() {
    const { imgTotal, lbTotal } = this.view;
    this.input.text = this.count;
    const gain = ItemFactory.it.refId2Item(this._args[0]).getSalePrice();
    imgTotal.skin = gain?.getIcon() ?? '';
    lbTotal.text = gain ? gain.count * this.count : '';
  }

  private async split() {
    const [refId, done] = this._args;
    await ItemProxy.re.sendItemSplit([{ refId, count: this.count }]);
    this.destroy();
    done();
  }
}
