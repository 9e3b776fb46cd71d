import { AppFacade } from '#frame/AppFacade';
import { ResMgr } from '#frame/assets/ResMgr';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { showPopOver } from '#frame/window/showPopOver';
import { ViewMgr } from '#frame/window/ViewMgr';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** Where on the stage it was asked for. */
    MainUPTips: number[];
    ResLimitTips: number[];
  }
}

/** Opens the main screen and leads back to it, and opens what hangs on its top bar. */
export class MainCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [NotifyName.OpenMainView]: openMainView,
    [getOpenName(EFnId.MainCity)]: openMainView,
    [getOpenName(EFnId.More)]: () => openWindow('MoreFnMain'),
    [NotifyName.MainUPTips]: place => showPopOver('view/main/MainUP', place),
    [NotifyName.ResLimitTips]: place => showPopOver('view/main/ResLimitTips', place),
  };
}

function openMainView() {
  if (!ViewMgr.it.has('MainView')) {
    openWindow('MainView');
    return;
  }
  ViewMgr.it.popAllWithoutMainUI();
  ResMgr.it.gc();
  AppFacade.it.eventAll(NotifyName.TaskQueueRun);
}
