import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { hasWindow, windowClass } from '#frame/start/registry';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { WindowArgs, WindowName } from '#frame/window/WindowArgs';
import { single } from '#mvc/instances';
import { Surprises } from './Surprises';
import { TaskQueueRefMgr } from './TaskQueueRefMgr';

interface TaskRunEntry {
  /** Higher ones come first. */
  priority: number;
  /** The dialog's `NAME`. */
  dialog: string;
  data: unknown;
  /** The window from which it was asked for, which it may cover; null when it waits for the main screen. */
  over: string | null;
}

const highest = 1000;

/**
 * Dialogs that come up by themselves, one at a time. The next one opens when the one before has closed, or when the main
 * screen sends `TaskQueueRun`; before the first of these nothing does. None covers what the player has opened meanwhile.
 */
export class TaskRun {
  private queue: TaskRunEntry[] = [];
  private isRun = true;
  /** The last one that was opened. */
  private startDialogName = '';

  static getInstance(): TaskRun {
    return single(TaskRun);
  }

  constructor() {
    AppFacade.dsp.on(NotifyName.TaskQueueRun, this, this.runObject);
    AppFacade.dsp.on(NotifyName.MediatorClose, this, this.nextObject);
  }

  /** Whoever plays next must not see what was meant for the last player. */
  clear() {
    this.queue = [];
    this.isRun = true;
    this.startDialogName = '';
  }

  getRun(): boolean {
    return this.isRun;
  }

  setRun(isRun: boolean) {
    this.isRun = isRun;
  }

  isExist(dialog: string): boolean {
    return this.queue.some(entry => entry.dialog === dialog);
  }

  /**
   * A dialog without a row in `TaskQueueRef` never shows. With `mainOnly` it does not cover another window; of a `unique`
   * one, one waits at most.
   */
  addObject<N extends WindowName>(dialog: N, data?: WindowArgs[N], mainOnly = true, unique = false) {
    const ref = TaskQueueRefMgr.it.getQueueNameRef(dialog);
    if (!ref || !hasWindow(dialog) || (unique && this.isExist(dialog))) return;
    const over = mainOnly ? null : (ViewMgr.it.getTop()?.mediatorName ?? null);
    const entry = { priority: highest - ref.priority, dialog, data, over };
    const place = this.queue.findIndex(({ priority }) => priority < entry.priority);
    this.queue.splice(place < 0 ? this.queue.length : place, 0, entry);
    if (this.isRun || !this.mayOpen(entry)) return;
    this.isRun = true;
    this.runObject();
  }

  private mayOpen({ over }: TaskRunEntry): boolean {
    const top = ViewMgr.it.getTop();
    return top?.fnId === EFnId.MainCity || ['MainView', over].includes(top?.mediatorName ?? '');
  }

  runObject() {
    if (!ViewMgr.it.isMediatorShowing('MainView')) return; // windows close on the login screen too, and at logout
    if (Surprises.it.precede('dialogs')) return Surprises.it.follow('dialogs', () => this.runObject());
    const entry = this.queue.find(each => this.mayOpen(each));
    if (!entry) {
      this.isRun = false;
      return;
    }
    this.queue.splice(this.queue.indexOf(entry), 1);
    this.startDialogName = entry.dialog;
    ViewMgr.it.push(windowClass(entry.dialog), entry.data);
    SysLog.info('Executing task with priority', entry.priority);
  }

  nextObject({ mediatorName }: { mediatorName: string }) {
    if (!this.startDialogName || this.startDialogName === mediatorName) this.runObject();
  }
}
