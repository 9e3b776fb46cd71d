import type { Node } from '#engine/Node';
import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { QualityColor } from '#frame/settings/colors';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { ItemVO } from '#items/item/ItemVO';
import { ChooseCountScript } from '../common/ChooseCountScript';
import { ChooseCountVO } from '../common/ChooseCountVO';
import type { GoodsGrid } from './GoodsGrid';

interface BuyView extends View {
  item: GoodsGrid;
  txtName: Label;
  lblCount: Label;
  lbDesc: Label;
  chooseCount: Node;
  btnOK: Node;
}

/** A dialog in which the player chooses how many he buys: as many as he can pay and may have, but always one. */
export abstract class GoodsComBuyTip<V extends BuyView = BuyView, A = unknown> extends BaseMediator<V, A> {
  /** A share of the price. */
  discount = 1;
  maxNum = Number.POSITIVE_INFINITY;
  private _goods: ItemVO | null = null;
  private _price: ItemVO | null = null;

  get chooseCountScript(): ChooseCountScript {
    return this.view.chooseCount.getScript(ChooseCountScript)!;
  }

  onInitUI() {
    this.view.btnOK.on('click', this.onClickOK, this);
  }

  get goods(): ItemVO | null {
    return this._goods;
  }

  set goods(goods: ItemVO | null) {
    this._goods = goods;
    if (!goods) return;
    this.updateItem(goods);
    this.updateChooseCount();
  }

  get price(): ItemVO | null {
    return this._price;
  }

  set price(price: ItemVO | null) {
    this._price = price;
    if (price) this.updatePrice();
  }

  updateItem(goods: ItemVO) {
    const { item, txtName, lblCount, lbDesc } = this.view;
    GoodsUtils.regVOCtrlScript(item, goods, true, false);
    txtName.text = goods.getName();
    txtName.color = QualityColor[goods.getQuality()];
    lblCount.text = goods.getBagCount();
    lbDesc.text = goods.getDesc();
  }

  updatePrice() {}

  getMaxNum(): number {
    const { price } = this;
    if (!price) return Math.max(1, this.maxNum);
    const affordable = Math.floor((price.getBagCount() + price.bindItemCount()) / price.count);
    return Math.max(1, Math.min(affordable, this.maxNum));
  }

  updateChooseCount() {
    const chooseFn = this.onChooseHandler;
    this.chooseCountScript.vo = new ChooseCountVO({ min: 1, max: this.getMaxNum(), caller: this, chooseFn });
    this.chooseCountScript.flush(true);
  }

  onChooseHandler(_record: ChooseCountVO) {}
  onClickOK() {}
}
