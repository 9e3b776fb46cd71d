import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import type { SubClass } from '#frame/window/TabMediator';
import { mui } from '#mui';
import { FnTabMediator } from '../fn/FnTabMediator';
import { PetBag } from '../rare/PetBag';
import { PetRare } from '../rare/PetRare';
import { PetIllustratedMainView } from './PetIllustratedMainView';
import { PetShowView } from './PetShowView';
import { PetSkillMainView } from './PetSkillMainView';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PetMainView: JumpFnVO | undefined;
  }
}

/** The pages of the pets' window, by function. */
const pages: Record<number, SubClass> = {
  [EFnId.PetSub]: PetShowView,
  [EFnId.PetSkill]: PetSkillMainView,
  [EFnId.PetIllustrated]: PetIllustratedMainView,
  [EFnId.PetRare]: PetRare,
  [EFnId.PetBag]: PetBag,
};

/** The pets, and what belongs to them. */
export class PetMainView extends FnTabMediator<mui.ui.pet.PetMainViewUI> {
  static readonly NAME = 'PetMainView';
  static readonly fnId = EFnId.Pet;
  override readonly tellsPower = true;
  protected override _hasRedPoint = true;
  protected override _isPutOpenTabAtFirst = true;
  protected override _isAdjustPanelRight = true;

  init() {
    this.viewComponent = new mui.ui.pet.PetMainViewUI();
  }

  protected override getSubNameList() {
    return pages;
  }
}
