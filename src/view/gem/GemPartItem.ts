import { EquipArea } from '#frame/texts/captions';
import { mui } from '#mui';
import { partIcon } from '../equip/partIcon';

/** A place of equipment, by which slots are chosen. */
export class GemPartItem extends mui.ui.general.gem.item.GemPartItemUI {
  update(area: number, selected: boolean) {
    this.lblName.text = EquipArea[area - 1] ?? '';
    this.imgIcon.skin = partIcon(area);
    this.imgSelect.visible = selected;
  }
}
