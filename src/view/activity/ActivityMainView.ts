import { ActivityRefMgr } from '#activity/delivery/ActivityRefMgr';
import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { mui } from '#mui';
import { OpenFnTabMediator } from '../fn/OpenFnTabMediator';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ActivityMainView: JumpFnVO | undefined;
  }
}

/** Everything that is offered day by day, a page each. It comes back anew when an activity comes, changes or goes. */
export class ActivityMainView extends OpenFnTabMediator<mui.ui.activity.ActivityMainViewUI> {
  static readonly NAME = 'ActivityMainView';
  static readonly fnId = EFnId.ActivityMain;

  init() {
    this.viewComponent = new mui.ui.activity.ActivityMainViewUI();
  }

  protected override hostsActivity(type: number): boolean {
    return !!ActivityRefMgr.it.getActivityTypeRef(type);
  }
}
