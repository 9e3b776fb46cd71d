import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { PayProxy } from '#shop/pay/PayProxy';
import { SelectShopProxy, type SelectShopRef } from '#shop/selectShop/SelectShopProxy';
import { GoodsGrid } from '../goods/GoodsGrid';
import { showPlace } from './showPlace';

const perLine = 3;
const lineHeight = 127;
const firstHeight = 210;

const linesOf = (bundle: SelectShopRef) => Math.ceil(SelectShopProxy.re.getPlaces(bundle) / perLine);
export const heightOf = (bundle: SelectShopRef): number => firstHeight + lineHeight * (linesOf(bundle) - 1);

/** A chest: what is in it for sure, and the places that its buyer fills. */
export class SelectShopViewItem extends mui.ui.selectShop.SelectShopViewItemUI {
  private bundle!: SelectShopRef;

  constructor() {
    super();
    this.btnBuy.on('click', this.buy, this);
    const { listReward } = this;
    listReward.itemRender = GoodsGrid;
    listReward.renderHandler = (cell: GoodsGrid, index) => showPlace(cell, listReward.getItem(index), false);
    listReward.mouseHandler = event => event.type === 'click' && this.choose();
  }

  private get product() {
    return PayProxy.re.getRechargeVOByProductId(this.bundle.productId);
  }

  private get choice() {
    return SelectShopProxy.re.getChoice(this.bundle);
  }

  setData(bundle: SelectShopRef) {
    this.bundle = bundle;
    this.height = heightOf(bundle);
    const { product, btnBuy, listReward } = this;
    const remain = SelectShopProxy.re.getRemain(bundle);
    GoodsUtils.regVOCtrlScript(this.vReward, ItemFactory.it.key2Item(bundle.reward), false, false);
    this.lbName.text = `${bundle.name}(${remain}/${bundle.count})`;
    btnBuy.visible = remain > 0;
    btnBuy.label = product ? `${product.payConfig.currency}${product.payConfig.price}` : '';
    const lines = linesOf(bundle);
    listReward.repeatY = lines;
    listReward.height = 160 * lines + listReward.spaceY * (lines - 1);
    // An empty place is an item of its own.
    listReward.array = product ? this.choice.map(row => row ?? {}) : [];
  }

  private choose() {
    if (SelectShopProxy.re.getRemain(this.bundle) <= 0) UIUtil.showTips('已售罄');
    else openWindow('SelectShopDialog', { bundle: this.bundle, choice: this.choice });
  }

  private buy() {
    const { product, btnBuy } = this;
    if (this.choice.includes(null)) this.choose();
    else if (product) void spend(btnBuy, () => PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.SelectShopType));
  }
}
