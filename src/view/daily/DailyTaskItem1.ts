import type { TaskVO } from '#activity/task/TaskVO';
import { mui } from '#mui';
import { actOn, showTask } from './showTask';

/** An achievement. */
export class DailyTaskItem1 extends mui.ui.daily.DailyTaskItem1UI {
  constructor() {
    super();
    this.btnGoto.on('click', () => this.task && actOn(this.btnGoto, this.task));
  }

  private get task(): TaskVO | undefined {
    return this.dataSource as TaskVO | undefined;
  }

  updateItem() {
    if (!this.task) return;
    showTask(this, this.task, false);
    this.lbTitle.text = this.lblDesc.text;
  }
}
