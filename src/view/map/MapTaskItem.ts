import { TaskProxy } from '#activity/task/TaskProxy';
import type { TaskVO } from '#activity/task/TaskVO';
import type { TaskMapRef } from '#activity/task/taskRefs';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { showRewards } from '../common/showRewards';
import { showTaskButton } from '../common/showTaskButton';

const [enough, missing] = ['#118801', '#da0303'];

/** One of an island's tasks: a tap fetches its reward, or shows where it is done. */
export class MapTaskItem extends mui.ui.voyage.VoyageTaskItemUI {
  constructor() {
    super();
    this.btn.on('click', this.onClick, this);
  }

  private get task(): TaskVO<TaskMapRef> | null {
    return (this.dataSource as TaskVO<TaskMapRef> | undefined) ?? null;
  }

  update() {
    const { task } = this;
    const ref = task?.getRef();
    if (!task || !ref) return;
    showRewards(this.list, ref.reward);
    this.lblDesc.text = ref.name;
    this.lblProg.text = `(${task.progress}/${ref.count})`;
    this.lblProg.color = task.progress >= ref.count ? enough : missing;
    showTaskButton(this.btn, task.state, { done: this.imgReward, canGo: ref.eventId > 0 });
  }

  private onClick() {
    const { task } = this;
    if (task?.state === net.TaskState.Achieved)
      void spend(this.btn, () => TaskProxy.re.sendTaskReward(task.type, task.refId));
    else task?.jumpView(true);
  }
}
