import type { TaskVO } from '#activity/task/TaskVO';
import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { mui } from '#mui';
import { net } from '#protocol';
import { actOn, showTask } from './showTask';

/** A task of the day or the week. */
export class DailyTaskItem extends mui.ui.daily.DailyTaskItemUI {
  constructor() {
    super();
    this.btnGoto.on('click', () => this.task && actOn(this.btnGoto, this.task));
  }

  private get task(): TaskVO | undefined {
    return this.dataSource as TaskVO | undefined;
  }

  updateItem() {
    const { task, btnGoto } = this;
    if (!task) return;
    showTask(this, task, true);
    // An advert is watched at once, from here.
    const isAdvert = task.state === net.TaskState.Accepted && task.getEventId() === EFnId.AD;
    this.boxAD.visible = isAdvert;
    if (!isAdvert) return;
    UIUtil.setCommonBtnStyle(btnGoto, 2);
    btnGoto.label = '';
  }
}
