import { EPersonalityType } from '#frame/enums/shared';
import type { PersonalityRef } from '#frame/tables/PersonalityRefMgr';
import { mui } from '#mui';
import { PersonalityBase } from './PersonalityBase';
import { PersonalityHeadItem } from './PersonalityHeadItem';

/** Frames around the player's face. */
export class PersonalityFrame extends PersonalityBase<mui.ui.player.PersonalityHeadUI, PersonalityHeadItem> {
  static readonly NAME = 'PersonalityFrame';
  protected readonly kind = EPersonalityType.AvatarFrame;

  init() {
    this.viewComponent = new mui.ui.player.PersonalityHeadUI();
    this.view.list.itemRender = PersonalityHeadItem;
  }

  protected showPreview({ refId }: PersonalityRef) {
    this.view.uiHead.setThisData();
    this.view.uiHead.setFrame(refId);
  }

  protected showCell(cell: PersonalityHeadItem, ref: PersonalityRef, isActive: boolean) {
    cell.showFrame(ref, isActive);
  }
}
