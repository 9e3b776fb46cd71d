import type { PersonalityRef } from '#frame/tables/PersonalityRefMgr';
import { mui } from '#mui';

/** A title in the list. */
export class PersonalityTitleItem extends mui.ui.player.PersonalityTitleItemUI {
  show({ refId }: PersonalityRef, isActive: boolean) {
    this.uiTitle.setTitleId(refId, 'PlayerPersonality', false);
    this.uiTitle.imgTitle.gray = !isActive;
  }

  setSelected(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }

  /** Told by the list. */
  set selected(isSelected: boolean) {
    this.setSelected(isSelected);
  }
}
