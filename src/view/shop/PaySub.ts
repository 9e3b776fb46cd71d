import { TweenUtil } from '#frame/animation/TweenUtil';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import { PayItem } from './PayItem';

/** Diamonds for money. */
export class PaySub extends SubMediator<mui.ui.shop.pay.PaySubUI> {
  static readonly NAME = 'PaySubUI';

  init() {
    this.viewComponent = new mui.ui.shop.pay.PaySubUI();
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = PayItem;
    list.renderHandler = (cell: PayItem, index) => cell.update(index);
    this.updateUI();
    TweenUtil.listFadeIn(this, list);
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  protected override reactions(): Reactions {
    return { [CmdCode.PaySuccessBc]: push => this.onPaid(push) };
  }

  private updateUI() {
    const products = PayProxy.re.getRechargeVOByPayType(net.CmdPayType.Diamond);
    this.view.list.array = products.sort((one, other) => Number(one.order) - Number(other.order));
  }

  /** Tells about diamonds alone: other purchases have dialogs of their own. */
  private onPaid({ payChannelInfo }: net.CmdPaySuccessBC) {
    this.updateUI();
    const product = PayProxy.re.getRechargeVOByProductId(Number(payChannelInfo.key), false);
    if (product?.payType !== net.CmdPayType.Diamond) return;
    const { originalDiamond = 0, firstPayGiftDiamond = 0 } = product.payConfig;
    const count = originalDiamond + (product.payTimes <= 1 ? firstPayGiftDiamond : 0);
    UIUtil.showRewardGetTip([ItemFactory.it.ref2Item(EItemRefId.Diamond, count)]);
  }
}
