import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { mui } from '#mui';
import { FnTabMediator } from '../fn/FnTabMediator';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PetMainView: JumpFnVO | undefined;
  }
}

/** The pets, and what belongs to them. */
export class PetMainView extends FnTabMediator<mui.ui.pet.PetMainViewUI> {
  static readonly NAME = 'PetMainView';
  static readonly fnId = EFnId.Pet;
  override readonly tellsPower = true;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;

  init() {
    this.viewComponent = new mui.ui.pet.PetMainViewUI();
  }
}
