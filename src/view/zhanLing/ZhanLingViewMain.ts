import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { mui } from '#mui';
import { net } from '#protocol';
import { OpenFnTabMediator } from '../fn/OpenFnTabMediator';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ZhanLingViewMain: JumpFnVO | undefined;
  }
}

/** The passes, a tab each. */
export class ZhanLingViewMain extends OpenFnTabMediator<mui.ui.activity.ActivityMainViewUI> {
  static readonly NAME = 'ZhanLingViewMain';
  static readonly fnId = EFnId.ZhanLing;
  protected override _isPutOpenTabAtFirst = true;

  init() {
    this.viewComponent = new mui.ui.activity.ActivityMainViewUI();
  }

  protected override hostsActivity(type: number): boolean {
    return type === net.CmdEnumActivityType.ZhanLingActivity;
  }
}
