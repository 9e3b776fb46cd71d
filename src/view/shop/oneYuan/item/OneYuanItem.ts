import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { OneYuanProxy } from '#shop/oneYuan/OneYuanProxy';
import { type OneYuanGiftRewardRef, OneYuanrRefMgr } from '#shop/oneYuan/OneYuanrRefMgr';
import { PayProxy } from '#shop/pay/PayProxy';
import type { PayVO } from '#shop/pay/PayVO';
import { showRewards } from '../../../common/showRewards';

/** A small pack: free for a while, then for some coins. */
export class OneYuanItem extends mui.ui.shop.oneYuan.item.OneYuanItemUI {
  private row!: OneYuanGiftRewardRef;

  constructor() {
    super();
    this.btnPur.on('click', this.onTake, this);
  }

  private get remain(): number {
    return OneYuanProxy.re.getRemain(this.row.refId);
  }

  private get product(): PayVO | undefined {
    const { productId } = this.row;
    return productId ? PayProxy.re.getRechargeVOByProductId(productId) : undefined;
  }

  setData(row: OneYuanGiftRewardRef) {
    this.row = row;
    const { remain, product, btnPur } = this;
    const isFree = OneYuanProxy.re.isFree(row);
    const isThere = remain > 0 && (isFree || !!product);
    showRewards(this.listItem, row.reward);
    const total = OneYuanrRefMgr.it.getOneGiftRef(row.refId)?.count ?? 0;
    this.lbLimit.text = StrUtil.format('限购:{0}', `${remain}/${total}`);
    this.boxPur.visible = isThere;
    this.imgsq.visible = !isThere;
    if (isFree) btnPur.label = StrUtil.format('免费');
    else if (product) btnPur.label = `${product.payConfig.currency}${product.payConfig.price}`;
    RPMgr.setIcon(isFree && isThere, btnPur);
  }

  private onTake() {
    const { row, product, remain, btnPur } = this;
    if (OneYuanProxy.re.isFree(row)) void spend(btnPur, () => OneYuanProxy.re.sendOneYuanGiftReward(row.refId));
    else if (product && remain > 0) {
      const order = () => PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.OneYuanGift, String(row.refId));
      void spend(btnPur, order);
    } else UIUtil.showTips('该礼包已售罄');
  }
}
