import { type EquipWorkshopProShowRef, EquipWorkshopRefMgr } from '#hero/equipWorkshop/EquipWorkshopRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';

/** A material, and how much of it there is. */
export class EquipWorkshopButtonItem extends mui.ui.equipWorkshop.EquipWorkshopButtonItemUI {
  setData(refId: number, chosen: boolean) {
    const item = ItemFactory.it.refId2Item(refId);
    this.imgIcon.skin = item.getIcon();
    this.lblCount.text = `x${item.getBriefBagCount()}`;
    this.imgSelect.visible = chosen;
  }
}

/** How likely a quality is. */
export class EquipWorkshopProItem extends mui.ui.equipWorkshop.EquipWorkshopProItemUI {
  setData({ refId, level, assignOrder, weight }: EquipWorkshopProShowRef) {
    const total = EquipWorkshopRefMgr.it.getEquipWorkshopProShowTotalWeight(refId, level);
    this.imgIcon.skin = `ui/equipWorkshop/dzgf_07_0${assignOrder}.png`;
    this.lblPro.text = `${(weight / total) * 100}%`;
  }
}
