import { EFnId } from '#frame/enums/EFnId';
import { EAdCodeType } from '#frame/enums/shared';
import { BtnText, ShopLimitMs } from '#frame/texts/captions';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { GoodsOffer } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { readAnswer } from '#login/kit/readAnswer';
import { SdkUtil } from '#login/kit/SdkUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { DirectPurchaseProxy, type DirectPurchaseRef } from '#shop/directPurchase/DirectPurchaseProxy';
import { PayProxy } from '#shop/pay/PayProxy';
import { showLimit } from '../common/showLimit';
import { showRewards } from '../common/showRewards';

const perDay = 1;

/** A pack: for money, for goods, for a film, or for nothing. */
export class DirectPurchaseItem extends mui.ui.directPurchase.DirectPurchaseItemUI {
  private activityId = '';

  constructor() {
    super();
    this.btnBuy.on('click', this.take, this);
    this.btnAd.on('click', this.take, this);
  }

  private get row(): DirectPurchaseRef {
    return this.dataSource as DirectPurchaseRef;
  }

  private get remain(): number {
    return DirectPurchaseProxy.re.getRemain(this.activityId, this.row);
  }

  private get product() {
    return PayProxy.re.getRechargeVOByProductId(this.row.productIds);
  }

  setData(activityId: string) {
    this.activityId = activityId;
    const { row, remain, btnBuy, btnAd } = this;
    this.lblName.text = row.name;
    this.lblLimitText.text = row.refreshType === perDay ? ShopLimitMs.dayLimit : ShopLimitMs.activityLimit;
    const isLeft = showLimit(this.lblLimitNum, remain, row.maxCount, {
      soldOut: this.imgNone,
      colors: ['#1fa001', '#b90202'],
    });
    showRewards(this.listGoods, row.reward, 'plain', true);
    btnBuy.visible = isLeft && !row.isAd;
    btnAd.visible = isLeft && row.isAd > 0;
    this.showPrice(isLeft);
  }

  private showPrice(isLeft: boolean) {
    const { row, product, btnBuy, imgVipExp, lblVipExp, imgCost, lblCost } = this;
    const cost = ItemFactory.it.key2Item(row.cost);
    imgVipExp.visible = lblVipExp.visible = row.productIds > 0;
    lblVipExp.text = product ? StrUtil.format('VIP经验+{0}', product.payConfig.vipExp ?? 0) : '';
    imgCost.visible = lblCost.visible = !!cost && isLeft;
    imgCost.skin = cost?.getIcon() ?? '';
    lblCost.text = cost?.getBriefCount() ?? '';
    const isFree = !row.productIds && !cost;
    if (row.productIds)
      btnBuy.label = isLeft && product ? `${product.payConfig.currency}${product.payConfig.price}` : BtnText.SoldOut;
    else btnBuy.label = !isLeft ? '已领取' : cost ? '' : '免费';
    RPMgr.setIcon(isFree && isLeft && !row.isAd, btnBuy);
  }

  private take() {
    const { row, remain, product, btnBuy } = this;
    if (remain <= 0) UIUtil.showTips('该礼包已售罄');
    else if (row.productIds) {
      const order = () => PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.DIRECT_PURCHASE);
      if (product) void spend(btnBuy, order);
    } else if (row.isAd) this.watch();
    else if (row.cost) this.buy();
    else void spend(btnBuy, () => this.takeOne());
  }

  private takeOne(): Promise<void> {
    return DirectPurchaseProxy.re.sendDirectDirectPurchaseFree(this.activityId, this.row.refId, 1);
  }

  /** The list may show another pack in this row when the film has ended. */
  private watch() {
    const { activityId, btnAd } = this;
    const { refId } = this.row;
    const take = () => DirectPurchaseProxy.re.sendDirectDirectPurchaseFree(activityId, refId, 1);
    SdkUtil.it.adWatch(answer => {
      if (readAnswer(answer)?.code === 0) void spend(btnAd, take);
    }, EAdCodeType.DirectPurchase);
  }

  /** Of several one chooses how many. */
  private buy() {
    const { row, remain, activityId, btnBuy } = this;
    const price = ItemFactory.it.key2Item(row.cost);
    const [goods] = ItemFactory.it.key2Items(row.reward);
    if (!price || !GoodsUtils.goodsCheck(price)) return;
    if (remain === 1) void spend(btnBuy, () => this.takeOne());
    else
      UIUtil.showGoodsBuyDialog({
        fnId: EFnId.DirectPurchase,
        price,
        goods,
        itemId: row.refId,
        limit: remain,
        ext: activityId,
      } satisfies GoodsOffer);
  }
}
