import { CarnivalProxy } from '#activity/carnival/CarnivalProxy';
import type { CarnivalShopRef } from '#activity/carnival/carnivalRefs';
import { UIUtil } from '#frame/ui/UIUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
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

  private get remaining(): number {
    const { ref } = this;
    return ref ? ref.canPayCount - (CarnivalProxy.re.getCarnivalShopping(ref.refId)?.payCount ?? 0) : 0;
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
    const price = ItemFactory.it.key2Item(ref.realPrice);
    const before = ItemFactory.it.key2Item(ref.originalPrice);
    this.btn.label = '购买';
    this.lblCost.text = price?.count ?? 0;
    this.imgCost.skin = price?.getIcon() ?? '';
    this.lblCost.visible = this.imgCost.visible = this.boxCost.visible = isLeft;
    this.lblOld.text = `原价:${before?.count ?? 0}`;
    this.line1.width = this.lblOld.width;
    this.line1.visible = true;
    this.lblOldPay.visible = this.line2.visible = false;
  }

  private buy() {
    const { ref } = this;
    if (!ref || this.remaining <= 0) return;
    if (C_Player.vipLevel < ref.vipLv) UIUtil.showTips('VIP等级不足');
    else void pay(this.btn, ref.realPrice, () => CarnivalProxy.re.sendTaskCarnivalBuy(ref.refId));
  }
}
