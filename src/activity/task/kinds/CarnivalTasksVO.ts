import { Dictionary } from '#frame/containers/Dictionary';
import { SysLog } from '#frame/log/loggers';
import { net } from '#protocol';
import type { TaskVO } from '../TaskVO';
import type { CarnivalTaskRef } from '../taskRefs';
import { TasksVO } from './TasksVO';

type Tasks = TaskVO<CarnivalTaskRef>[];

/** The tasks of the carnival's seven days. */
export class CarnivalTasksVO extends TasksVO<CarnivalTaskRef> {
  /** By day and type. */
  private readonly days = new Dictionary<Dictionary<Tasks>>();

  constructor() {
    super(net.CmdTaskType.Carnival_Type, 'CarnivalTaskRef');
  }

  setData(data: net.CmdTaskInfoVO) {
    const ref = this.refs.get(data.refId);
    if (!ref) return SysLog.error('Task not found !!', data.refId);
    const tasks = this.days.set2Dict<Tasks>(ref.days).set2Arr(ref.type);
    const known = tasks.find(({ refId }) => refId === data.refId);
    if (known) known.copy(data);
    else tasks.push(this.make().copy(data));
    this.sortVO(tasks);
  }

  getTask(refId: number): TaskVO<CarnivalTaskRef> | null {
    for (const day of this.days.values)
      for (const tasks of day.values) {
        const task = tasks.find(each => each.refId === refId);
        if (task) return task;
      }
    return null;
  }

  /** By type. */
  getDayTask(day: number): Dictionary<Tasks> | null {
    return this.days.get(day);
  }

  clear() {
    for (const day of this.days.values) for (const tasks of day.values) tasks.length = 0;
  }
}
