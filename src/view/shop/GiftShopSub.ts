import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { EShopId } from '#shop/shop/EShop';
import { ShopProxy } from '#shop/shop/ShopProxy';
import { GiftShopItem } from './gift/item/GiftShopItem';
import { bySort } from './ShowBaseSub';

const shops = [
  { shopId: EShopId.Week, title: 'single/shop/mzlb_01.png' },
  { shopId: EShopId.Monthly, title: 'single/shop/mylb_01.png' },
  { shopId: EShopId.Lifetime, title: 'single/shop/zslb_01.png' },
];

const pathOf = (shopId: EShopId) => RPPathMgr.p2(RPPathMgr.prePath(EFnId.Gift), `tab${shopId}`);

/** Packs that one may have so many of in a week, in a month, or ever. */
export class GiftShopSub extends SubMediator<mui.ui.shop.gift.GiftShopSubUI> {
  static readonly NAME = 'GiftShopSubUI';
  protected override _isEventSwitch = true;
  private shopId = EShopId.Week;

  init() {
    this.viewComponent = new mui.ui.shop.gift.GiftShopSubUI();
  }

  onInitUI() {
    const { list, tab } = this.view;
    list.itemRender = GiftShopItem;
    list.renderHandler = (cell: GiftShopItem, index) => cell.setData(list.getItem(index), index);
    tab.selectHandler = index => this.choose(index);
    for (const [index, { shopId }] of shops.entries()) RPMgr.setNode(tab.items[index], pathOf(shopId));
    tab.selectedIndex = 0;
  }

  private choose(index: number) {
    const chosen = shops[index];
    if (!chosen) return;
    this.shopId = chosen.shopId;
    this.view.imgTitle.skin = chosen.title;
    this.showData();
    this.fadeIn();
    void ShopProxy.re.requestShopInfo([chosen.shopId]);
  }

  private fadeIn() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  override byTabChanged() {
    this.fadeIn();
  }

  protected override reactions(): Reactions {
    const show = () => this.showData();
    return {
      [CmdCode.ShopInfo]: show,
      [CmdCode.ShopPurchaseItem]: show,
      [CmdCode.ShopPurchaseRechargeBc]: show,
    };
  }

  private showData() {
    this.view.list.array = ShopProxy.re.getItemsByShopId(this.shopId)?.item.sort(bySort) ?? [];
  }

  override onClose() {
    for (const { shopId } of shops) RPMgr.removeNode(pathOf(shopId));
  }
}
