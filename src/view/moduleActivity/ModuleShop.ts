import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { EModuleShopType } from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { GoodsAddScript } from '../goods/GoodsAddScript';
import { ModuleShopItem } from './ModuleShopItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** Which festival's. */
    ModuleShop: string;
  }
}

/** Goods for the points that wishes bring. */
export class ModuleShop extends BaseMediator<mui.ui.moduleActivity.ModuleShopUI, string> {
  static readonly NAME = 'ModuleShop';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.moduleActivity.ModuleShopUI();
  }

  protected override reactions(): Reactions {
    const refresh = () => this.view.list.refresh();
    return { [CmdCode.ModuleConsumeRankShopBuy]: refresh, [CmdCode.ModuleConsumeRankActivityInfo]: refresh };
  }

  onInitUI() {
    const { list, costItem } = this.view;
    const rows = ModuleConsumeRankProxy.re.getRefMgr(this._args)?.getShopRefs(EModuleShopType.Shop) ?? [];
    list.itemRender = ModuleShopItem;
    list.renderHandler = (cell: ModuleShopItem) => cell.update(this._args);
    list.array = [...rows];
    costItem.dataSource = ItemFactory.it.key2Item(rows[0]?.cost);
    UIUtil.regScriptFlush(costItem, GoodsAddScript);
  }
}
