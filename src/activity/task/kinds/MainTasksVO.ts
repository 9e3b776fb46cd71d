import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { net } from '#protocol';
import type { TaskVO } from '../TaskVO';
import type { TaskMainRef } from '../taskRefs';
import { TasksVO } from './TasksVO';

/** The main task: there is one at a time. */
export class MainTasksVO extends TasksVO<TaskMainRef> {
  private readonly current: TaskVO<TaskMainRef>;
  private before: net.CmdTaskInfoVO['state'] | null = null;

  constructor() {
    super(net.CmdTaskType.Main, 'TaskMainRef');
    this.current = this.make();
  }

  /** None before the server has told. */
  getCurTask(): TaskVO<TaskMainRef> | null {
    return this.current.refId ? this.current : null;
  }

  getTask(refId: number): TaskVO<TaskMainRef> | null {
    return this.current.refId === refId ? this.current : null;
  }

  setData(data: net.CmdTaskInfoVO) {
    const { before } = this;
    this.before = this.current.copy(data).state;
    const { Achieved } = net.TaskState;
    if (before !== null && before !== Achieved && this.before === Achieved)
      AppFacade.it.sendNotification(NotifyName.TaskAchieved, this.current);
  }

  clear() {
    this.current.reset();
    this.before = null;
  }
}
