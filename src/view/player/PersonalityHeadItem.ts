import type { PersonalityRef } from '#frame/tables/PersonalityRefMgr';
import { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';

/** The player's head with another face, or in another frame. */
export class PersonalityHeadItem extends mui.ui.player.PersonalityHeadItemUI {
  constructor() {
    super();
    this.uiHead.mouseEnabled = false;
  }

  showFace(ref: PersonalityRef, isActive: boolean) {
    this.show(ref);
    this.uiHead.setIconById(ref.refId);
    this.uiHead.imgHead.gray = !isActive;
  }

  showFrame(ref: PersonalityRef, isActive: boolean) {
    this.show(ref);
    this.uiHead.setFrame(ref.refId);
    this.uiHead.imgFrame.gray = !isActive;
  }

  /** Told by the list. */
  set selected(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }

  private show(ref: PersonalityRef) {
    if (C_Player.personality) this.uiHead.setPersonality(C_Player.personality);
    this.lblName.text = ref.name;
  }
}
