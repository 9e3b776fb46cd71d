import { OnHookProxy } from '#activity/onHook/OnHookProxy';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { net } from '#protocol';
import { fitList } from '../common/fitWindow';
import { GoodsGrid } from '../goods/GoodsGrid';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    OnHookDialog: net.CmdOnHookBC;
  }
}

/** Minutes as hours, which go on past 24. */
export const minutesText = (minutes: number) => TimeUtil.leftTime1(Math.max(0, minutes) * TimeUtil.oneMinuteMs);

/** What the crew has earned while the captain was away. */
export class OnHookDialog extends BaseMediator<mui.ui.onHook.OnHookDialogUI, net.CmdOnHookBC> {
  static readonly NAME = 'OnHookDialog';

  init() {
    this.toDialog();
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.onHook.OnHookDialogUI();
  }

  onInitUI() {
    const { lbOnHookTime, lbSurOnHookTime, listItem, btnClose1 } = this.view;
    const { offlineTime, useTime, itemVO } = this._args;
    lbOnHookTime.text = minutesText(offlineTime);
    lbSurOnHookTime.text = minutesText(OnHookProxy.re.getTotalTime() - useTime);
    listItem.itemRender = GoodsGrid;
    listItem.renderHandler = (cell: GoodsGrid) => {
      cell.enableName = true;
      GoodsUtils.regCtrlScript(cell, true, false);
    };
    listItem.array = ItemFactory.it.data2Items(itemVO);
    fitList(this.view, listItem);
    btnClose1.on('click', () => this.destroy());
  }

  override destroy() {
    UIUtil.showRewards(ItemFactory.it.data2Items(OnHookProxy.re.takeHarvest()));
    super.destroy();
  }

  /** However it is closed, the purse is right. */
  override onClose() {
    OnHookProxy.re.takeHarvest();
  }
}
