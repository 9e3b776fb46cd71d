import { OnHookProxy } from '#activity/onHook/OnHookProxy';
import { OnHookRefMgr } from '#activity/onHook/OnHookRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import { GoodsGrid } from '../goods/GoodsGrid';
import { minutesText } from './OnHookDialog';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    OnHookPreviewDialog: undefined;
  }
}

/** What a minute away brings, and for how long today. */
export class OnHookPreviewDialog extends BaseMediator<mui.ui.onHook.OnHookPreviewDialogUI> {
  static readonly NAME = 'OnHookPreviewDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.onHook.OnHookPreviewDialogUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.OnHookInfo]: () => this.show() };
  }

  onInitUI() {
    const { listItem } = this.view;
    listItem.itemRender = GoodsGrid;
    listItem.renderHandler = (cell: GoodsGrid) => {
      GoodsUtils.regCtrlScript(cell, true, false);
      cell.lblCount.text = '';
      cell.enableName = true;
      cell.setName(StrUtil.format('{0}/分钟', cell.dataSource?.count ?? 0));
    };
    this.show();
    void OnHookProxy.re.sendOnHookInfo();
  }

  private show() {
    const { lbSurOnHookTime, listItem } = this.view;
    lbSurOnHookTime.text = minutesText(OnHookProxy.re.getTotalTime() - OnHookProxy.re.getUseTime());
    listItem.array = ItemFactory.it.key2Items(OnHookRefMgr.it.getOnHookLvRef(C_Player.level)?.reward);
  }
}
