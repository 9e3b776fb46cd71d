import type { View } from '#engine/scene/View';
import { Lang } from '#frame/texts/Lang';
import type { GoodsOffer } from '#items/item/goodsTips';
import { ItemProxy } from '#items/item/ItemProxy';
import { sellerOf } from '#items/item/sellers';
import { mui } from '#mui';
import type { ChooseCountVO } from '../common/ChooseCountVO';
import { showAmount } from '../common/showAmount';
import { GoodsComBuyTip } from './GoodsComBuyTip';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GoodsBuyTip: GoodsOffer;
  }
}

const unlimited = 99_999;

/** Buys what a shop or an activity offers, or what has a price of its own. It closes at once. */
export class GoodsBuyTip extends GoodsComBuyTip<mui.ui.goods.GoodsBuyTipUI, GoodsOffer> {
  static readonly NAME: string = 'GoodsBuyTip';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.goods.GoodsBuyTipUI();
  }

  /** The scene's own, for what can be paid. */
  private color = '';

  protected get offer(): GoodsOffer {
    return this._args;
  }

  override onInitUI() {
    super.onInitUI();
    this.color = this.view.lbTotal.color;
    this.showOffer();
  }

  override onReopen() {
    this.showOffer();
  }

  private showOffer() {
    const { price, goods, limit, limitTips } = this.offer;
    const { txtLack, txtLackTips, hbox } = this.view;
    hbox.visible = !!price;
    this.price = price;
    this.maxNum = limit;
    this.goods = goods;
    txtLack.text = limit >= unlimited ? Lang.w25 : limit;
    if (limitTips) txtLackTips.text = limitTips;
  }

  override updatePrice() {
    this.showTotal(1);
  }

  override onChooseHandler({ num }: ChooseCountVO) {
    this.showTotal(num);
  }

  private showTotal(count: number) {
    const { imgTotal, lbTotal } = this.view;
    if (!this.price) return;
    const total = this.price.clone();
    total.count = Math.floor(total.count * this.discount * count);
    showAmount(imgTotal, lbTotal, total);
    lbTotal.color = total.isEnough() ? this.color : '#db0000';
    total.recycleSelf();
  }

  override onClickOK() {
    void this.getFnByFnId(this.chooseCountScript.value);
    this.destroy();
  }

  /** For those who swap or give many at once: `about` takes the place of the description, the numbers and the price. */
  protected showInstead(about: View, word: string) {
    const { boxStock, boxCount, hbox, lbDesc, lblTitle, btnOK } = this.view;
    for (const part of [boxStock, boxCount, hbox, lbDesc]) part.visible = false;
    lblTitle.text = btnOK.label = word;
    boxStock.parent!.addChild(about);
    Object.assign(about, { centerX: 0, bottom: 0 });
  }

  /** Sends the request of whoever sells it. */
  protected getFnByFnId(count: number): Promise<unknown> {
    const { offer } = this;
    return sellerOf(offer)?.(offer, count) ?? ItemProxy.re.sendItemDirectBuy(offer.goods.refId, count);
  }
}
