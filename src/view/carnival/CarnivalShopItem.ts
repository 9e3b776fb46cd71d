import { CarnivalProxy } from '#activity/carnival/CarnivalProxy';
import type { CarnivalShopRef } from '#activity/carnival/carnivalRefs';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import { pay } from '../common/pay';
import { showLimit } from '../common/showLimit';
import { showRewards } from '../common/showRewards';

/** Something that the carnival sells on one of its days. */
export class CarnivalShopItem extends mui.ui.carnival.CarnivalShopItemUI {
  constructor() {
    super();
    this.btn.on('click', this.buy, this);
  }

  private get ref(): CarnivalShopRef | undefined {
    return this.dataSource as CarnivalShopRef | undefined;
  }

  /** For money or for goods: each has its own counts. */
  private get remaining(): number {
    const { ref } = this;
    if (!ref) return 0;
    const bought = ref.productId
      ? CarnivalProxy.re.getCarnivalBuy(ref.refId)
      : CarnivalProxy.re.getCarnivalShopping(ref.refId);
    return ref.canPayCount - (bought?.payCount ?? 0);
  }

  update() {
    const { ref } = this;
    if (!ref) return;
    this.lblDesc.text = ref.name;
    showRewards(this.list, ref.reward);
    const isLeft = showLimit(this.lblProg, this.remaining, ref.canPayCount, {
      caption: '活动限购:',
      soldOut: this.imgMask,
      button: this.btn,
    });
    this.lblProg.visible = isLeft;
    for (const part of [this.lblCost, this.imgCost, this.boxCost, this.line1, this.lblOldPay, this.line2])
      part.visible = false;
    if (!isLeft) return;
    if (ref.productId) this.showBundle(ref.productId);
    else this.showGoods(ref);
  }

  private showBundle(productId: number) {
    const product = PayProxy.re.getRechargeVOByProductId(productId);
    this.btn.visible = !!product;
    if (!product) return;
    const { currency, price, originalDiamond = 0 } = product.payConfig;
    this.btn.label = `${currency}${price}`;
    this.lblOldPay.text = StrUtil.format('原价:{0}', `${currency}${originalDiamond}`);
    this.lblOldPay.visible = this.line2.visible = originalDiamond > 0;
    this.line2.width = this.lblOldPay.width;
  }

  private showGoods({ realPrice, originalPrice }: CarnivalShopRef) {
    const [price, before] = [realPrice, originalPrice].map(key => ItemFactory.it.key2Item(key));
    this.btn.label = StrUtil.format('购买');
    this.lblCost.text = price?.count ?? 0;
    this.imgCost.skin = price?.getIcon() ?? '';
    this.lblOld.text = StrUtil.format('原价:{0}', before?.count ?? 0);
    this.line1.width = this.lblOld.width;
    this.lblCost.visible = this.imgCost.visible = this.boxCost.visible = this.line1.visible = true;
  }

  private buy() {
    const { ref, btn } = this;
    if (!ref || this.remaining <= 0) return;
    if (C_Player.vipLevel < ref.vipLv) UIUtil.showTips('VIP等级不足');
    else if (ref.productId) void spend(btn, () => this.makeOrder(ref.productId));
    else void pay(btn, ref.realPrice, () => CarnivalProxy.re.sendTaskCarnivalBuy(ref.refId));
  }

  private makeOrder(productId: number) {
    const product = PayProxy.re.getRechargeVOByProductId(productId);
    return PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.CarnivalType);
  }
}
