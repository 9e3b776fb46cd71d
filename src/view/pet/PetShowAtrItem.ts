import { clock } from '#engine/clock';
import type { PetAtrVO } from '#hero/pet/PetAtrVO';
import { mui } from '#mui';
import { attributeIcon } from '../common/showAttributes';

/** What an attribute is, and what it will be. */
export class PetShowAtrItem extends mui.ui.pet.show.item.PetShowAtrItemUI {
  setData(row: PetAtrVO) {
    const { lbAtrName, lbAtrJc, lbAtrAdd, imgAtr, imgIcon, box } = this;
    imgIcon.skin = attributeIcon(row.id);
    Object.assign(lbAtrName, { text: row.name, color: row.nameColor, fontSize: row.sizeD });
    Object.assign(lbAtrJc, { text: row.curAtrNum, color: row.curAtrNumColor, fontSize: row.sizeD });
    Object.assign(lbAtrAdd, { text: row.nextAtrNum, color: row.nextAtrNumColor, fontSize: row.sizeD });
    imgAtr.visible = lbAtrAdd.visible = !row.isMaxLevel;
    clock.frameOnce(1, box, box.refresh);
  }
}
