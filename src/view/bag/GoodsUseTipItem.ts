import { QualityColor } from '#frame/settings/colors';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { ChooseCountScript } from '../common/ChooseCountScript';
import { ChooseCountVO } from '../common/ChooseCountVO';

/** One thing that may be chosen, and how many of it. */
export class GoodsUseTipItem extends mui.ui.bag.GoodsUseTipItemUI {
  /** `left`: how many may still be chosen. */
  show(item: ItemVO, left: number, chosen: (count: number) => void) {
    GoodsUtils.regVOCtrlScript(this.uiItem, item, true);
    this.uiItem.setNum(0);
    this.lblName.text = item.getName();
    this.lblName.color = QualityColor[item.getQuality()];
    this.imgNew.visible = !!GeneralRefMgr.it.getGeneralRef(item.refId) && !GeneralProxy.re.isHave(item.refId);
    const script = this.chooseCount.getScript(ChooseCountScript)!;
    script.vo = new ChooseCountVO({
      min: 0,
      num: item.count,
      max: item.count + left,
      chooseFn: ({ num }) => num !== item.count && chosen(num),
    });
  }
}
