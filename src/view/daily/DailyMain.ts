import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { mui } from '#mui';
import { FnTabMediator } from '../fn/FnTabMediator';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    DailyTaskMain: JumpFnVO | undefined;
  }
}

/** Tasks: of the day, of the week, and achievements. */
export class DailyMain extends FnTabMediator<mui.ui.common.ComTabViewUI> {
  static readonly NAME = 'DailyTaskMain';
  static readonly fnId = EFnId.Daily;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;

  init() {
    this.viewComponent = new mui.ui.common.ComTabViewUI();
  }
}
