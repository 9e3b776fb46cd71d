import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { mui } from '#mui';
import { FnTabMediator } from '../fn/FnTabMediator';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GeneralMain: JumpFnVO | undefined;
  }
}

/** The crew, and what belongs to all of them. */
export class GeneralMain extends FnTabMediator<mui.ui.general.GeneralMainUI> {
  static readonly NAME = 'GeneralMain';
  static readonly fnId = EFnId.GeneralMain;
  override readonly tellsPower = true;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;
  protected override _isEventSwitch = true;
  protected override _atlasNames = ['res/atlas/ui/general.atlas'];

  init() {
    this.viewComponent = new mui.ui.general.GeneralMainUI();
  }
}
