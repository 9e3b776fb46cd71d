import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import type { PayVO } from '#shop/pay/PayVO';
import { EShopId } from '#shop/shop/EShop';
import { ShopProxy } from '#shop/shop/ShopProxy';
import { type ShopItemRef, ShopRefMgr } from '#shop/shop/ShopRefMgr';
import { showAmount } from '../../../common/showAmount';
import { showRewards } from '../../../common/showRewards';

const looks: Partial<Record<EShopId, { skin: string; rim: string }>> = {
  [EShopId.Week]: { skin: 'single/shop/mzlb_02.png', rim: '#2c528e' },
  [EShopId.Monthly]: { skin: 'single/shop/mylb_02.png', rim: '#543792' },
  [EShopId.Lifetime]: { skin: 'single/shop/zslb_02.png', rim: '#b9281e' },
};

/** A pack of the gift shops: free, for goods, or for money. */
export class GiftShopItem extends mui.ui.shop.gift.item.GiftShopItemUI {
  private row: ShopItemRef | null = null;

  constructor() {
    super();
    this.btnPur.on('click', this.onBuy, this);
  }

  private get product(): PayVO | undefined {
    const { productId = 0 } = this.row ?? {};
    return productId > 0 ? PayProxy.re.getRechargeVOByProductId(productId) : undefined;
  }

  setData({ refId, purchaseTimes }: net.CmdShopItemVO, _index: number) {
    const row = ShopRefMgr.it.getItemRef(refId);
    this.row = row;
    this.visible = !!row;
    if (!row) return;
    const look = looks[row.shopId];
    if (look) {
      this.imgBg.skin = look.skin;
      this.lbName.strokeColor = look.rim;
    }
    this.lbName.text = row.name;
    showRewards(this.list, row.item);
    this.showPrice(row);
    this.showLimit(row, row.amount - purchaseTimes);
  }

  /** A second tap in a hurry finds the button before it has been hidden. */
  private get isLeft(): boolean {
    const { id = 0, shopId = 0, amount = 0 } = this.row ?? {};
    const state = ShopProxy.re.getItemsByShopId(shopId)?.item.find(({ refId }) => refId === id);
    return amount <= 0 || (state?.purchaseTimes ?? 0) < amount;
  }

  private showPrice({ price }: ShopItemRef) {
    const { lbFree, boxCur, imgCur, lbCur, product } = this;
    const cost = product ? null : (ItemFactory.it.key2Items(price)[0] ?? null);
    boxCur.visible = !!cost;
    lbFree.visible = !cost;
    showAmount(imgCur, lbCur, cost);
    lbFree.text = product ? product.payConfig.currency + product.payConfig.price : StrUtil.format('免费');
  }

  private showLimit(row: ShopItemRef, left: number) {
    const { lbLimitName, lbLimitNum, imgSq, btnPur } = this;
    const caption = ShopProxy.re.getStockName(row);
    const isSoldOut = row.amount > 0 && left <= 0;
    lbLimitName.text = caption;
    lbLimitNum.text = caption && row.amount > 0 ? `${Math.max(0, left)}/${row.amount}` : Lang.w25;
    lbLimitNum.color = isSoldOut ? '#ed1e1e' : '#008d0d';
    imgSq.visible = isSoldOut;
    btnPur.visible = !isSoldOut;
    RPMgr.setIcon(!this.product && !row.price && row.productId <= 0 && left > 0, btnPur);
  }

  private onBuy() {
    const { row, product, btnPur } = this;
    if (!row || !this.isLeft) return;
    void spend(btnPur, () =>
      row.productId > 0
        ? PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.ShopItemRecharge)
        : ShopProxy.re.requestShopPurchaseItem(row.shopId, row.id),
    );
  }
}
