import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { EModuleShopType } from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { ModuleActivityGiftItem } from './ModuleActivityGiftItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** Which festival's. */
    ModuleActivityGift: string;
  }
}

/** The packs of a festival. */
export class ModuleActivityGift extends BaseMediator<mui.ui.moduleActivity.ModuleActivityGiftUI, string> {
  static readonly NAME = 'ModuleActivityGift';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.moduleActivity.ModuleActivityGiftUI();
  }

  protected override reactions(): Reactions {
    const refresh = () => this.view.list.refresh();
    return {
      [CmdCode.ModuleConsumeRankShopBuy]: refresh,
      [CmdCode.ModuleConsumeRankPurchaseUpdateBc]: refresh,
      [CmdCode.ModuleConsumeRankActivityInfo]: refresh,
    };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = ModuleActivityGiftItem;
    list.renderHandler = (cell: ModuleActivityGiftItem) => {
      cell.activityId = this._args;
      cell.update();
    };
    list.array = [...(ModuleConsumeRankProxy.re.getRefMgr(this._args)?.getShopRefs(EModuleShopType.Gift) ?? [])];
    UIUtil.addListArrow(list);
  }
}
