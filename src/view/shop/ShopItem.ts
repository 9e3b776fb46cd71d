import type { PointerEvent } from '#engine/Pointer';
import { EFnId } from '#frame/enums/EFnId';
import { QualityColor2 } from '#frame/settings/colors';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { type GoodsOffer, showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { net } from '#protocol';
import { ShopProxy } from '#shop/shop/ShopProxy';
import { type ShopItemRef, ShopRefMgr } from '#shop/shop/ShopRefMgr';
import { showAmount } from '../common/showAmount';
import { showPrice } from '../common/showPrice';

const unlimited = 99_999;
const enough = '#008d0d';
const none = '#ed1e1e';

/** Something that a shop sells, on its card. A tap buys it, or asks how many. */
export class ShopItem extends mui.ui.shop.shop.item.ShopItemUI {
  private row: ShopItemRef | null = null;
  private bought = 0;

  constructor() {
    super();
    this.on('click', this.onBuy, this);
    this.boxItem.on('click', this.onGoods, this);
    this.uiItem.mouseEnabled = false;
  }

  setData({ refId, purchaseTimes }: net.CmdShopItemVO, index = 0) {
    const row = ShopRefMgr.it.getItemRef(refId);
    this.row = row;
    this.bought = purchaseTimes;
    this.visible = !!row;
    if (!row) return;
    this.imgShelf.visible = index % 3 === 0;
    this.lbName.text = row.name;
    this.lbName.color = QualityColor2[row.quality];
    GoodsUtils.regVOCtrlScript(this.uiItem, this.goods, false, false);
    const isUnlocked = ShopProxy.re.isItemUnlock(row);
    const isLeft = this.showLimit(row);
    this.showPrice(row, isLeft && isUnlocked);
    this.showLock(row, isUnlocked);
    const canBuy = isUnlocked && isLeft;
    this.imgCard.skin = `ui/jgg/${canBuy ? 'card' : 'card-disabled'}.png`;
    this.imgGlow.visible = canBuy;
    this.uiItem.alpha = canBuy ? 1 : 0.75;
  }

  private get goods(): ItemVO | null {
    return ItemFactory.it.key2Items(this.row?.item)[0] ?? null;
  }

  private get price(): ItemVO | null {
    return ItemFactory.it.key2Items(this.row?.price)[0] ?? null;
  }

  /** What the player may still have; 0 or less where there is no limit, too. */
  private get remain(): number {
    return (this.row?.amount ?? 0) - this.bought;
  }

  private showPrice({ price, discount2Weight }: ShopItemRef, isForSale: boolean) {
    const { boxJb, lbJb, btnPrice } = this;
    boxJb.visible = !price || discount2Weight > 0;
    boxJb.skin = price ? 'ui/gg/gg_25_1.png' : 'ui/gg/gg_25_01.png';
    lbJb.text = price ? StrUtil.format('{0}折', discount2Weight) : StrUtil.format('免费');
    btnPrice.visible = isForSale;
    showPrice(btnPrice, price);
    RPMgr.setIcon(isForSale && !price, btnPrice);
  }

  /** Tells whether there is any left. */
  private showLimit(row: ShopItemRef): boolean {
    const { lbLimName, lbLimNum, imgEnd } = this;
    const caption = ShopProxy.re.getStockName(row);
    const isLimited = row.amount > 0;
    const isLeft = !caption || !isLimited || this.remain > 0;
    lbLimName.text = caption || Lang.w25;
    lbLimNum.text = caption && (isLimited ? `${Math.max(0, this.remain)}/${row.amount}` : Lang.w25);
    lbLimNum.color = isLeft ? enough : none;
    imgEnd.visible = !isLeft;
    return isLeft;
  }

  private showLock(row: ShopItemRef, isUnlocked: boolean) {
    const { boxOr, boxLim, lbUnlock, imgLock, imgOrItem, lbOrNum } = this;
    boxOr.visible = isUnlocked && !!row.showPrice;
    boxLim.y = isUnlocked && !row.showPrice ? 180 : 164;
    if (boxOr.visible) showAmount(imgOrItem, lbOrNum, this.goods);
    lbUnlock.visible = imgLock.visible = !isUnlocked;
    lbUnlock.text = ShopProxy.re.textItemUnlock(row);
    if (!isUnlocked) this.imgEnd.visible = false;
  }

  private onGoods(event: PointerEvent) {
    event.stopPropagation();
    showGoodsTip(this.goods);
  }

  private onBuy() {
    const { row, remain, price, goods } = this;
    if (!row || !goods) return;
    if (!ShopProxy.re.isItemUnlock(row)) {
      UIUtil.showTips(ShopProxy.re.textItemUnlock(row));
      return;
    }
    if (row.amount > 0 && remain <= 1) {
      void spend(this, () => ShopProxy.re.requestShopPurchaseItem(row.shopId, row.id));
      return;
    }
    const limit = remain <= 0 ? unlimited : remain;
    const offer: GoodsOffer = { fnId: EFnId.Shop, price, goods, itemId: row.id, limit, ext: row.shopId };
    UIUtil.showGoodsBuyDialog(offer);
  }
}
