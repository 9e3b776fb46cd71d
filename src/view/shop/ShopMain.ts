import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { UIUtil } from '#frame/ui/UIUtil';
import type { SubMediator } from '#frame/window/SubMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { EShopId } from '#shop/shop/EShop';
import { ShopRefMgr } from '#shop/shop/ShopRefMgr';
import { FnTabMediator } from '../fn/FnTabMediator';
import { GoodsAddScript } from '../goods/GoodsAddScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ShopMain: JumpFnVO;
  }
}

/** Shops whose currency stands in the head while their page is open; else it is gold. Diamonds are always there. */
const shopOf: Partial<Record<number, EShopId>> = {
  [EFnId.BindingDiamondShop]: EShopId.BindingDiamond,
};

/** All that is sold, in one window. */
export class ShopMain extends FnTabMediator<mui.ui.shop.ShopMainUI> {
  static readonly NAME = 'ShopMain';
  static readonly fnId = EFnId.Shop;
  protected override _isPutOpenTabAtFirst = false;
  protected override _isAdjustPanelRight = true;
  protected override _hasRedPoint = true;
  protected override _isEventSwitch = true;
  protected override _atlasNames = ['res/atlas/ui/shop.atlas'];

  init() {
    this.viewComponent = new mui.ui.shop.ShopMainUI();
    this.tab.space = 6;
  }

  protected override onTabChanged(_page: SubMediator, index: number) {
    const { res5 } = this.view.uiItemTop;
    const shop = ShopRefMgr.it.getShopRef(shopOf[this.subFns[index].fnId] ?? 0);
    UIUtil.destroyComponent(res5);
    const itemId = Number(shop?.consumeResources) || EItemRefId.Gold;
    res5.dataSource = ItemFactory.it.refId2Item(itemId);
    res5.addScript(GoodsAddScript, {
      htmlY: itemId === EItemRefId.Gold ? 4 : 7,
      htmlCenter: true,
      fixTopCD: false,
    });
  }
}
