import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { mui } from '#mui';
import { OpenFnTabMediator } from '../fn/OpenFnTabMediator';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    CarnivalMain: JumpFnVO | undefined;
  }
}

/** The carnival of a captain's first week, and what goes with it. */
export class CarnivalMain extends OpenFnTabMediator<mui.ui.common.ComTabViewUI> {
  static readonly NAME = 'CarnivalMain';
  static readonly fnId = EFnId.CarnivalMain;

  init() {
    this.viewComponent = new mui.ui.common.ComTabViewUI();
  }
}
