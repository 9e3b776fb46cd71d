import type { TaskVO } from '#activity/task/TaskVO';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { showRewards } from '../common/showRewards';
import { showTaskButton } from '../common/showTaskButton';
import { actOn } from '../daily/showTask';

/** A task of the carnival. */
export class CarnivalTaskItem extends mui.ui.carnival.CarnivalTaskItemUI {
  constructor() {
    super();
    this.btn.on('click', () => this.task && actOn(this.btn, this.task));
  }

  private get task(): TaskVO | undefined {
    return this.dataSource as TaskVO | undefined;
  }

  update() {
    const { task } = this;
    const ref = task?.getRef();
    if (!task || !ref) return;
    this.lblDesc.text = `${task.getDesc()}(${StrUtil.brief(task.getProgress())}/${StrUtil.brief(ref.count)})`;
    showRewards(this.list, ref.reward);
    showTaskButton(this.btn, task.state, { done: this.imgMask, canGo: ref.eventId > 0, early: true });
  }
}
