import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { SubMediator } from '#frame/window/SubMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { EShopId } from '#shop/shop/EShop';
import { ShopProxy } from '#shop/shop/ShopProxy';
import { ShopRefMgr } from '#shop/shop/ShopRefMgr';
import { ShopItem } from './ShopItem';

/** What a shop's goods state is sorted by. */
export const bySort = (one: net.CmdShopItemVO, other: net.CmdShopItemVO) =>
  (ShopRefMgr.it.getItemRef(one.refId)?.sort ?? 0) - (ShopRefMgr.it.getItemRef(other.refId)?.sort ?? 0);

/** In what something is paid. */
export const priceOf = (refId: number): number | undefined =>
  ItemFactory.it.key2Items(ShopRefMgr.it.getItemRef(refId)?.price)[0]?.refId;

/**
 * The page of one shop. Others derive from it: they name the shop, and give it a wall of its own.
 *
 *     export class ArenaShopSub extends ShowBaseSub {
 *       static override readonly NAME = 'ArenaShopSub';
 *       protected override _shopIds = [EShopId.Area];
 *       protected override _shopId = EShopId.Area;
 *       protected override wall = 'single/bg/zd_bg_05_03.jpg';
 *     }
 */
export class ShowBaseSub extends SubMediator<mui.ui.shop.shop.ShopSubUI> {
  static readonly NAME: string = 'ShowBaseSub';
  /** Asked for whenever the page is shown. */
  protected _shopIds: readonly EShopId[] = [];
  protected _shopId: EShopId = EShopId.Diamond;
  protected wall = '';
  /** The goods have come in since the tab was chosen. */
  protected _isTween = false;

  init() {
    this.viewComponent = new mui.ui.shop.shop.ShopSubUI();
  }

  onInitUI() {
    const { list, uiCurShopItem } = this.view;
    list.itemRender = ShopItem;
    list.renderHandler = (cell: ShopItem, index) => cell.setData(list.getItem(index), index);
    list.array = [];
    uiCurShopItem.setData(this.currency);
    uiCurShopItem.visible = false;
    this.onReuse(0);
    this.showTween();
    this.updateTitle();
  }

  override byTabChanged(_index: number) {
    if (this.wall) this.view.imgBg.skin = this.wall;
    this._isTween = false;
    this.showTween();
  }

  override onReuse(_index: number) {
    void ShopProxy.re.requestShopInfo(this._shopIds).then(() => this.showData());
    this.showData();
  }

  protected override reactions(): Reactions {
    const update = () => this.showData();
    return { [CmdCode.ShopPurchaseItem]: update, [CmdCode.ShopInfo]: update }; // the day renews the stock
  }

  /** What the head of the window shows. */
  protected get currency(): number {
    return Number(ShopRefMgr.it.getShopRef(this._shopId)?.consumeResources);
  }

  showData() {
    const shop = ShopProxy.re.getItemsByShopId(this._shopId);
    if (!shop || this.view.destroyed) return;
    this.view.list.array = shop.item.sort(bySort);
    this.showStock();
    this.showPurse();
  }

  /** Where shelves reach down to the stock, only scraps of it would be seen between them. */
  private showStock() {
    const { list, imgStock } = this.view;
    const shelves = Math.ceil(list.array.length / list.repeatX);
    const depth = shelves * ((list.cells[0]?.height ?? 0) + list.spaceY);
    imgStock.visible = depth <= list.height - imgStock.height;
  }

  /** Some goods may be paid with something that the head does not show. */
  protected showPurse() {
    const { list, uiCurShopItem } = this.view;
    const known = [this.currency, EItemRefId.Diamond];
    const other = list.array.map(({ refId }) => priceOf(refId)).find(id => id && !known.includes(id));
    uiCurShopItem.visible = !!other;
    if (other) uiCurShopItem.setData(other);
  }

  updateTitle() {
    this.view.lbTitle.text = ShopRefMgr.it.getShopRef(this._shopId)?.desc ?? '';
  }

  showTween() {
    const { imgTitle, boxAwning, list } = this.view;
    imgTitle.scale.set(0);
    tween(imgTitle, { scaleX: 1, scaleY: 1 }, 200, { replace: true });
    boxAwning.scaleY = 0.1;
    tween(boxAwning, { scaleY: 1 }, 200, { replace: true }); // it rolls down
    if (this._isTween) return;
    this._isTween = true;
    TweenUtil.listFadeIn(this, list);
  }

  override onClose() {
    for (const moved of [this.view.imgTitle, this.view.boxAwning]) stopTweens(moved);
  }
}
