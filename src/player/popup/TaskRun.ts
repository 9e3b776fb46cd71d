import { hasWindow, popUpRank } from '#frame/start/registry';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { ArgsOf, WindowArgs, WindowName } from '#frame/window/WindowArgs';
import { single } from '#mvc/instances';
import { PopUps } from './PopUps';
import { TaskQueueRefMgr } from './TaskQueueRefMgr';

/** Hands windows to `PopUps`: the rank is declared by their feature, the place within it by `TaskQueueRef`. */
export class TaskRun {
  static getInstance(): TaskRun {
    return single(TaskRun);
  }

  isExist(dialog: WindowName): boolean {
    return PopUps.it.isWaiting(dialog);
  }

  /**
   * A dialog without a row in `TaskQueueRef` never shows. With `mainOnly` it does not cover another window, otherwise the
   * one on which it was asked for; of a `unique` one, one waits at most. It is dropped when it is not due any more.
   */
  addObject<N extends WindowName>(
    dialog: N,
    data?: WindowArgs[N],
    mainOnly = true,
    unique = false,
    isDue?: () => boolean,
  ) {
    const ref = TaskQueueRefMgr.it.getQueueNameRef(dialog);
    if (!ref || !hasWindow(dialog) || (unique && mainOnly && this.isExist(dialog))) return;
    if (unique) PopUps.it.withdraw(dialog); // it has waited for a better moment, and now the player asks for it
    PopUps.it.add({
      rank: popUpRank(dialog),
      order: ref.priority,
      name: dialog,
      isDue,
      over: mainOnly ? undefined : ViewMgr.it.getTop()?.mediatorName,
      open: () => openWindow(dialog, ...([data] as ArgsOf<N>)),
    });
  }
}
