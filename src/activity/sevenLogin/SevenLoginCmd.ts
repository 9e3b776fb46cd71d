import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { FnMgr } from '#player/fn/FnMgr';
import { TaskRun } from '#player/popup/TaskRun';
import { SevenLoginProxy } from './SevenLoginProxy';
import { SevenLoginRefMgr } from './SevenLoginRefMgr';

const open = (isAsked: boolean) => TaskRun.getInstance().addObject('SevenLoginMediator', undefined, !isAsked, true);

/** Brings the window of the first seven days among the waiting dialogs: when asked, and by itself when a gift waits. */
export class SevenLoginCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.SevenLogin)]: () => open(true),
    [NotifyName.SevenLoginLogin]() {
      const waits = SevenLoginRefMgr.it
        .getSevenLoginRefs()
        .some(({ refId }) => SevenLoginProxy.re.getCanReceive(refId));
      if (waits && SevenLoginProxy.re.isOpen() && FnMgr.it.isOpen(EFnId.SevenLogin)) open(false);
    },
  };
}
