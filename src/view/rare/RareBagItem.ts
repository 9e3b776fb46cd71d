import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { QualityColor } from '#frame/settings/colors';
import { type ItemRef, ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';

/** Shards, by what they become. A tap offers to put them together. */
export class RareBagItem extends mui.ui.rare.RareBagItemUI {
  constructor() {
    super();
    this.uiItem.mouseEnabled = false;
    this.on('click', () => {
      const { refId } = this.dataSource as ItemRef;
      AppFacade.it.sendNotification(NotifyName.BagItemClickEvent, ItemFactory.it.refId2Item(refId));
    });
  }

  update() {
    const { effect, refId } = this.dataSource as ItemRef;
    const recipe = Number(effect) ? ItemRefMgr.it.getItemCompoundRef(effect) : null;
    const whole = ItemFactory.it.key2Item(recipe?.targetGoods) ?? ItemFactory.it.refId2Item(refId);
    const need = ItemFactory.it.key2Item(recipe?.reqGoods);
    GoodsUtils.regVOCtrlScript(this.uiItem, whole);
    this.uiItem.setCount('');
    this.lblName.text = whole.getName();
    this.lblName.color = QualityColor[whole.getQuality()];
    this.prog.visible = !!need;
    RPMgr.setIcon(!!need?.isEnough(), this);
    if (!need) return;
    const held = need.getBagCount();
    this.prog.value = Math.min(1, held / need.count);
    this.lblProg.text = `${held}/${need.count}`;
  }
}
