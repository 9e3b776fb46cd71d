import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { GoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { fitRow } from '../common/fitRow';
import { GoodsComTip } from '../goods/GoodsComTip';
import { GoodsGrid } from '../goods/GoodsGrid';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GoodsUseTip: GoodsTip;
  }
}

/** Rows of `ItemRewardRef` that tell what may be inside. */
const contents = 1;
const mostInSight = 4;

/** Opens gifts, as many as one likes, and shows before what may be inside. */
export class GoodsUseTip extends GoodsComTip<mui.ui.bag.GoodsUseTipUI> {
  static readonly NAME = 'GoodsUseTip';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.bag.GoodsUseTipUI();
  }

  protected updateGoods() {
    const { goods } = this.tip;
    const { list, uiItem } = this.view;
    goods.count = goods.getBagCount();
    this.showGoods(uiItem, goods);
    list.itemRender = GoodsGrid;
    list.renderHandler = (cell: GoodsGrid) => void GoodsUtils.regCtrlScript(cell, true);
    const rows = ItemRefMgr.it.getRewardsByType(contents, goods.refId);
    list.array = rows.map(({ rewardId }) => ItemFactory.it.refId2Item(rewardId));
    fitRow(list, mostInSight);
  }

  protected async confirm(count: number) {
    const reply = await ItemProxy.re.sendItemUse(this.tip.goods.refId, count);
    if (!reply) return;
    if (reply.rewards.length) UIUtil.showTips(Lang.a22);
    this.destroy();
  }
}
