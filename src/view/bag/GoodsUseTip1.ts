import { QualityColor } from '#frame/settings/colors';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { GoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { GoodsUseTipItem } from './GoodsUseTipItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GoodsUseTip1: GoodsTip;
  }
}

/** Rows of `ItemRewardRef` that are choices. */
const choices = 3;

/** Opens gifts whose owner says what is inside: he shares out as many as he holds. */
export class GoodsUseTip1 extends BaseMediator<mui.ui.bag.GoodsUseTip1UI, GoodsTip> {
  static readonly NAME = 'GoodsUseTip1';
  /** Their counts are what was chosen. */
  private items: ItemVO[] = [];

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.bag.GoodsUseTip1UI();
  }

  private get goods(): ItemVO {
    return this._args.goods;
  }

  private get left(): number {
    return this.goods.getBagCount() - this.items.reduce((sum, { count }) => sum + count, 0);
  }

  onInitUI() {
    const { uiItem, lblName, lblDesc, list, btnAction } = this.view;
    const { goods } = this;
    goods.count = goods.getBagCount();
    GoodsUtils.regVOCtrlScript(uiItem, goods);
    lblName.text = goods.getName();
    lblName.color = QualityColor[goods.getQuality()];
    lblDesc.text = goods.getDesc();
    const rows = ItemRefMgr.it.getRewardsByType(choices, goods.refId);
    this.items = rows.map(({ rewardId }) => ItemFactory.it.refId2Item(rewardId));
    list.itemRender = GoodsUseTipItem;
    list.renderHandler = (row: GoodsUseTipItem, index) => {
      const item = this.items[index];
      row.show(item, this.left, count => {
        item.count = count;
        list.refresh();
      });
    };
    list.array = this.items;
    btnAction.on('click', () => spend(btnAction, () => this.confirm()));
  }

  private async confirm() {
    const total = this.goods.getBagCount() - this.left;
    if (total <= 0) return UIUtil.showTips(Lang.w136);
    const choice = this.items.map(({ refId, count }) => `${refId}_${count}`).join('#');
    if (!(await ItemProxy.re.sendItemUse(this.goods.refId, total, choice))) return;
    UIUtil.showTips(Lang.a22);
    this.destroy();
  }

  override onClose() {
    this.goods.recycleSelf();
  }
}
