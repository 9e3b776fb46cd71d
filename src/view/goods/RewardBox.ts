import { BaseMediator } from '#frame/window/BaseMediator';
import type { WindowArgs } from '#frame/window/WindowArgs';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { fitList } from '../common/fitWindow';
import { GoodsGrid } from './GoodsGrid';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    RewardPreview: { goods: ItemVO[]; title?: string };
  }
}

/** What a chest or a rank holds. More than the dialog has room for scrolls. */
export class RewardBox extends BaseMediator<mui.ui.commonDialog.RewardBoxUI, WindowArgs['RewardPreview']> {
  static readonly NAME = 'RewardPreview';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.commonDialog.RewardBoxUI();
  }

  onInitUI() {
    const { goods, title } = this._args;
    const { list } = this.view;
    if (title) this.setTitle(title);
    list.itemRender = GoodsGrid;
    list.renderHandler = (cell: GoodsGrid) => void GoodsUtils.regCtrlScript(cell, true);
    list.array = goods;
    fitList(this.view, list);
  }
}
