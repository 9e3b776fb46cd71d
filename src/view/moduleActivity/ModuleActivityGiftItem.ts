import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import type { ModuleConsumeRankShopItemRef } from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import { UIUtil } from '#frame/ui/UIUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import { showAmount } from '../common/showAmount';
import { showRewards } from '../common/showRewards';
import { limitCaptions } from './ModuleShopItem';

/** A pack: for money, for goods, or for nothing. */
export class ModuleActivityGiftItem extends mui.ui.moduleActivity.ModuleActivityGiftItemUI {
  activityId = '';

  constructor() {
    super();
    this.btn.on('click', this.onTap, this);
  }

  private get row(): ModuleConsumeRankShopItemRef {
    return this.dataSource as ModuleConsumeRankShopItemRef;
  }

  private get remain(): number {
    const { refId, count } = this.row;
    if (count <= 0) return Number.POSITIVE_INFINITY;
    return count - (ModuleConsumeRankProxy.re.getInfo(this.activityId)?.getShopCount(refId) ?? 0);
  }

  private get product() {
    return this.row.productId > 0 ? PayProxy.re.getRechargeVOByProductId(this.row.productId) : null;
  }

  update() {
    const { row, remain: left, product, btn } = this;
    const isLeft = left > 0;
    const cost = row.productId > 0 ? null : ItemFactory.it.key2Item(row.cost);
    const isFree = row.productId <= 0 && !cost;
    this.txtName.text = row.name;
    this.txtName.fontSize = row.name.length > 5 ? 22 : 30;
    showRewards(this.listGoods, row.item);
    this.txtLimitName.text = limitCaptions[row.refreshType] ?? '';
    this.txtLimit.text = row.count > 0 ? Math.max(0, left) : '不限购';
    this.txtLimit.color = isLeft ? '#0d8e00' : '#e51313';
    btn.visible = isLeft;
    this.imgDone.visible = !isLeft;
    btn.label = product ? `${product.payConfig.currency}${product.payConfig.price}` : isFree ? '免费' : '';
    this.boxItem.visible = isLeft && !!cost;
    showAmount(this.imgItem, this.labItemNum, cost);
    RPMgr.setIcon(isLeft && isFree, btn);
  }

  private onTap() {
    const { row, activityId, product, btn } = this;
    const { re } = ModuleConsumeRankProxy;
    if (!re.getRefMgr(activityId)?.getActVO()?.isAction) UIUtil.showTips('活动已结束');
    else if (this.remain <= 0) UIUtil.showTips('已售罄');
    else if (row.productId > 0) {
      const order = () =>
        PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.ModuleConsumeRankType, String(row.refId));
      if (product) void spend(btn, order);
    } else if (!row.cost || GoodsUtils.goodesCheck(ItemFactory.it.key2Items(row.cost)))
      void spend(btn, () => re.sendModuleConsumeRankShopBuy(activityId, row.refId, 1));
  }
}
