import { EquipArea } from '#frame/texts/captions';
import { mui } from '#mui';

/** A place of equipment, by which slots are chosen. */
export class GemPartItem extends mui.ui.general.gem.item.GemPartItemUI {
  update(area: number, selected: boolean) {
    this.lblName.text = EquipArea[area - 1] ?? '';
    this.imgSelect.visible = selected;
  }
}
