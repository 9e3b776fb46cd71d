import { EPersonalityType } from '#frame/enums/shared';
import type { PersonalityRef } from '#frame/tables/PersonalityRefMgr';
import { mui } from '#mui';
import { PersonalityBase } from './PersonalityBase';
import { PersonalityTitleItem } from './PersonalityTitleItem';

/** Titles, as they stand beside the player's name. */
export class PersonalityTitle extends PersonalityBase<mui.ui.player.PersonalityTitleUI, PersonalityTitleItem> {
  static readonly NAME = 'PersonalityTitle';
  protected readonly kind = EPersonalityType.Title;

  init() {
    this.viewComponent = new mui.ui.player.PersonalityTitleUI();
    this.view.list.itemRender = PersonalityTitleItem;
  }

  protected showPreview({ refId }: PersonalityRef) {
    this.view.uiHead.setThisData();
    this.view.uiTitle.setTitleId(refId, 'PlayerPersonality', false);
  }

  protected showCell(cell: PersonalityTitleItem, ref: PersonalityRef, isActive: boolean) {
    cell.show(ref, isActive);
  }
}
