import { EquipAreaName } from '#frame/texts/captions';
import { openWindow } from '#frame/window/openWindow';
import { EquipProxy } from '#hero/equip/EquipProxy';
import type { EquipVO } from '#hero/equip/EquipVO';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import { partIcon } from './partIcon';

/** One place of a hero for a piece, and whether something better lies in the chest. */
export class EquipItem extends mui.ui.equip.EquipItemUI {
  private worn: EquipVO | undefined;
  private spot: [area: number, generalId: number] = [0, 0];

  constructor() {
    super();
    this.uiItem.mouseEnabled = false;
    this.on('click', () => {
      if (this.worn) openWindow('EquipInfo', this.worn);
      else openWindow('EquipList', this.spot);
    });
  }

  update(generalId: number, area: number) {
    const proxy = EquipProxy.re;
    const worn = proxy.getAreaEquip(generalId, area);
    this.worn = worn;
    this.spot = [area, generalId];
    this.lblName.text = EquipAreaName[area % 10];
    this.lblName.visible = this.imgEmpty.visible = !worn;
    this.uiItem.visible = !!worn;
    this.imgPart.skin = worn ? '' : partIcon(area);
    if (worn) GoodsUtils.regVOCtrlScript(this.uiItem, ItemFactory.it.refId2Item(worn.equipRefId));
    this.imgLock.visible = !!worn?.lock;
    const isBetter = worn ? proxy.isExistHighScore(worn, generalId) : proxy.isExistIdle(area, generalId);
    this.imgAdd.visible = !worn && isBetter;
    RPMgr.setIcon(isBetter, this);
  }
}
