import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { isResting, spend } from '#net/spend';
import { type OrderToPay, PayProxy } from '#shop/pay/PayProxy';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PayToken: Required<OrderToPay>;
  }
}

/** Offers to pay an order with tokens. While the server settles that, the same order can't be paid in another way. */
export class PayToken extends BaseMediator<mui.ui.pay.PayTokenUI, Required<OrderToPay>> {
  static readonly NAME = 'PayToken';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.pay.PayTokenUI();
  }

  onInitUI() {
    const { lbTotal, lessCoin, btnConfirm, btnCancel } = this.view;
    lbTotal.text = this._args[1].payConfig.price;
    lessCoin.text = StrUtil.format('剩余代币: {0}', ItemProxy.re.getCount(EItemRefId.Token));
    btnConfirm.on('click', () => spend(btnConfirm, () => this.pay()));
    btnCancel.on('click', () => {
      if (isResting(btnConfirm)) return;
      this.sendNotification(NotifyName.SDK_Call_Recharge, this._args);
      this.destroy();
    });
  }

  /** Refused, the order is still there, and so are both ways to pay it. */
  private async pay() {
    const [gameOrderId, product, payType] = this._args;
    await PayProxy.re.sendPayToken(gameOrderId, payType, product.payConfig.rechargeId);
    this.destroy();
  }

  override isCloseOnSide(): boolean {
    return super.isCloseOnSide() && !isResting(this.view.btnConfirm);
  }
}
