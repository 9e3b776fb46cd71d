import type { Node } from '#engine/Node';
import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { QualityColor } from '#frame/settings/colors';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { GoodsTip } from '#items/item/goodsTips';
import type { ItemVO } from '#items/item/ItemVO';
import { spend } from '#net/spend';
import { ChooseCountScript } from '../common/ChooseCountScript';
import { ChooseCountVO } from '../common/ChooseCountVO';
import type { GoodsGrid } from './GoodsGrid';

interface CountView extends View {
  chooseCount: Node;
  btnAction: Node;
  lblName: Label;
  lblDesc: Label;
}

/** A dialog in which the player chooses how many, and confirms. It closes when the server has agreed. */
export abstract class GoodsComTip<V extends CountView = CountView> extends BaseMediator<V, GoodsTip> {
  protected get tip(): GoodsTip {
    return this._args;
  }

  get chooseCountScript(): ChooseCountScript {
    return this.view.chooseCount.getScript(ChooseCountScript)!;
  }

  onInitUI() {
    const { btnAction } = this.view;
    btnAction.on('click', () => spend(btnAction, () => this.confirm(this.chooseCountScript.value)));
    this.updateUI();
  }

  override onReopen() {
    this.updateUI();
  }

  updateUI() {
    this.updateGoods();
    this.updateChooseCount();
  }

  protected abstract updateGoods(): void;

  protected showGoods(cell: GoodsGrid, goods: ItemVO) {
    const { lblName, lblDesc } = this.view;
    GoodsUtils.regVOCtrlScript(cell, goods);
    lblName.text = goods.getName();
    lblName.color = QualityColor[goods.getQuality()];
    lblDesc.text = goods.getDesc();
  }

  updateChooseCount() {
    const { choose } = this.tip;
    if (!choose) return;
    const chooseFn = ({ num }: ChooseCountVO) => this.onChoose(num);
    this.chooseCountScript.vo = new ChooseCountVO({ ...choose, num: choose.min, caller: this, chooseFn });
    this.chooseCountScript.flush(true);
  }

  protected onChoose(_count: number) {}

  /** Sends the request, if it can be paid. */
  protected abstract confirm(count: number): Promise<void>;

  override onClose() {
    this.tip.goods.recycleSelf();
  }
}
