import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { FnMgr } from '#player/fn/FnMgr';
import { TaskRun } from '#player/popup/TaskRun';
import { net } from '#protocol';
import { ModuleActivityProxy } from './ModuleActivityProxy';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The main screen is there: a festival may announce itself. */
    ModuleActivityLogin: undefined;
  }
}

/** The same windows for all festivals: each is told which function it shows. */
const opens = (window: 'ModuleActivityMain' | 'ModuleLottery' | 'ModuleSign', ...fnIds: EFnId[]): Reactions =>
  Object.fromEntries(fnIds.map(fnId => [getOpenName(fnId), () => openWindow(window, fnId)]));

/** Opens the hub of a festival and what belongs to it, and announces it after the login. */
export class ModuleActivityCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    ...opens('ModuleActivityMain', EFnId.ModuleActivity, EFnId.XCQD, EFnId.HSHD),
    ...opens('ModuleLottery', EFnId.ModuleLottery, EFnId.XCQDLottery, EFnId.HSHDLottery),
    ...opens('ModuleSign', EFnId.ModuleSign, EFnId.XCQDSign, EFnId.HSHDSign),
    [NotifyName.ModuleActivityLogin]: announce,
  };
}

/** Until the player ticks it off for the day. */
function announce() {
  const activity = DActivityProxy.re.getFirstActivityVO(net.CmdEnumActivityType.ModuleActivity);
  const refMgr = activity && ModuleActivityProxy.re.getRefMgr(activity.activityId);
  if (!activity?.isAction || !refMgr?.getShownRewardRefs().length || !FnMgr.it.isOpen(refMgr.fnId)) return;
  if (!CommonProxy.re.isSameDayFirst(CommonName.ModuleActivityLogin)) return;
  const isDue = () => activity.isAction;
  TaskRun.getInstance().addObject('ModuleActivityLogin', activity.activityId, true, false, isDue);
}
