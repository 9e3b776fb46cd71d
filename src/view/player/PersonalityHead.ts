import { EPersonalityType } from '#frame/enums/shared';
import type { PersonalityRef } from '#frame/tables/PersonalityRefMgr';
import { mui } from '#mui';
import { PersonalityBase } from './PersonalityBase';
import { PersonalityHeadItem } from './PersonalityHeadItem';

/** Faces. */
export class PersonalityHead extends PersonalityBase<mui.ui.player.PersonalityHeadUI, PersonalityHeadItem> {
  static readonly NAME = 'PersonalityHead';
  protected readonly kind = EPersonalityType.Avatar;

  init() {
    this.viewComponent = new mui.ui.player.PersonalityHeadUI();
    this.view.list.itemRender = PersonalityHeadItem;
  }

  protected showPreview({ refId }: PersonalityRef) {
    this.view.uiHead.setThisData();
    this.view.uiHead.setIconById(refId);
  }

  protected showCell(cell: PersonalityHeadItem, ref: PersonalityRef, isActive: boolean) {
    cell.showFace(ref, isActive);
  }
}
