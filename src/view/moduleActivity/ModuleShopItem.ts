import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { EModuleRefresh, type ModuleConsumeRankShopItemRef } from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import { QualityColor } from '#frame/settings/colors';
import { ShopLimitMs } from '#frame/texts/captions';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { showAmount } from '../common/showAmount';
import { showLimit } from '../common/showLimit';

/** What stands before how often something can be had. */
export const limitCaptions: Readonly<Record<number, string>> = {
  [EModuleRefresh.Daily]: ShopLimitMs.dayLimit,
  [EModuleRefresh.Activity]: ShopLimitMs.activityLimit,
};

/** Something to be had for points, once enough of them have been won. */
export class ModuleShopItem extends mui.ui.moduleActivity.ModuleShopItemUI {
  private activityId = '';

  constructor() {
    super();
    this.btnBuy.on('click', this.buy, this);
  }

  private get row(): ModuleConsumeRankShopItemRef {
    return this.dataSource as ModuleConsumeRankShopItemRef;
  }

  private get remain(): number {
    const { refId, count } = this.row;
    return count - (ModuleConsumeRankProxy.re.getInfo(this.activityId)?.getShopCount(refId) ?? 0);
  }

  update(activityId: string) {
    this.activityId = activityId;
    const { row, remain: left, txtName } = this;
    const [item, cost] = [ItemFactory.it.key2Item(row.item), ItemFactory.it.key2Item(row.cost)];
    const isOpen = (ModuleConsumeRankProxy.re.getInfo(activityId)?.myScore ?? 0) >= row.popularity;
    const name = item?.getName() ?? '';
    txtName.text = name;
    txtName.fontSize = name.length > 7 ? 20 : 26;
    txtName.color = QualityColor[item?.getQuality() ?? 0];
    GoodsUtils.regVOCtrlScript(this.goods, item, true);
    showAmount(this.imgCost, this.txtCost, cost);
    showLimit(this.txtLimit, left, row.count);
    this.txtLimitWord.text = limitCaptions[row.refreshType] ?? '';
    this.lblLock.visible = !isOpen;
    this.lblLock.text = StrUtil.format(row.lockDesc, row.popularity);
    this.btnBuy.visible = this.boxPrice.visible = isOpen && left > 0;
    this.imgNone.visible = isOpen && left <= 0;
  }

  private buy() {
    const { row, remain: left, activityId } = this;
    const [goods, price] = [ItemFactory.it.key2Item(row.item), ItemFactory.it.key2Item(row.cost)];
    const fnId = ModuleConsumeRankProxy.re.getRefMgr(activityId)?.fnId;
    if (!goods || !fnId) return;
    if (price && !GoodsUtils.goodsCheck(price)) showGoodsTip(price);
    else UIUtil.showGoodsBuyDialog({ fnId, price, goods, itemId: row.refId, limit: left, ext: activityId });
  }
}
