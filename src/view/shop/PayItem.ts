import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import type { PayVO } from '#shop/pay/PayVO';
import { ShakeAniScript } from '../common/ShakeAniScript';

const pictures = 6;

/** So many diamonds, with their price. */
export class PayItem extends mui.ui.shop.pay.PayItemUI {
  constructor() {
    super();
    this.btnPay.on('click', this.onPay, this);
  }

  private get product(): PayVO {
    return this.dataSource as PayVO;
  }

  update(index: number) {
    const { payConfig, payTimes } = this.product;
    this.imgIcon.skin = `ui/shop/cztb_0${Math.min(index + 1, pictures)}.png`;
    this.lblName.text = payConfig.name ?? '';
    this.lblVipExp.text = StrUtil.format('VIP经验+{0}', payConfig.vipExp ?? 0);
    this.lbGift.text = payConfig.firstPayGiftDiamond ?? 0;
    this.btnPay.label = `${payConfig.currency}${payConfig.price}`;
    this.boxGift.visible = this.imgDouble.visible = payTimes <= 0;
    if (this.imgDouble.visible && !this.imgDouble.getScript(ShakeAniScript)) this.imgDouble.addScript(ShakeAniScript);
  }

  private onPay() {
    void spend(this.btnPay, () => PayProxy.re.sendGetGameOrderId(this.product, net.CmdPayType.Diamond));
  }
}
