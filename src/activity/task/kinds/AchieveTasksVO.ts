import { Dictionary } from '#frame/containers/Dictionary';
import { net } from '#protocol';
import type { TaskVO } from '../TaskVO';
import type { TaskAchieveRef } from '../taskRefs';
import { TasksVO } from './TasksVO';

/** Achievements: chains of steps, each known by its type. Of each one has the present step. */
export class AchieveTasksVO extends TasksVO<TaskAchieveRef> {
  private readonly chains = new Dictionary<TaskAchieveRef[]>();
  private readonly tasks = new Map<number, TaskVO<TaskAchieveRef>>();

  constructor() {
    super(net.CmdTaskType.Achievement, 'TaskAchieveRef');
    for (const ref of this.refs.values) this.chains.set2Arr(ref.type, ref);
  }

  setData(data: net.CmdTaskInfoVO) {
    const ref = this.refs.get(data.refId);
    if (!ref) return;
    const task = this.tasks.get(ref.type) ?? this.make();
    this.tasks.set(ref.type, task.copy(data));
  }

  /** By the chain, as all that follows. */
  getTask(type: number): TaskVO<TaskAchieveRef> | null {
    return this.tasks.get(type) ?? null;
  }

  getAchieveTypeRefs(): TaskAchieveRef[][] {
    return this.chains.values;
  }

  getAchieveTypeRef(type: number): TaskAchieveRef[] {
    return this.chains.get(type) ?? [];
  }

  getTasks(): TaskVO<TaskAchieveRef>[] {
    return this.sortVO([...this.tasks.values()]);
  }

  getLabelTypeTasks(label: number): TaskVO<TaskAchieveRef>[] {
    return this.getTasks().filter(task => task.getRef()?.labelType === label);
  }

  /** How many steps lie behind the player. */
  getTaskFinishCount(type: number): number {
    const task = this.getTask(type);
    const present = task?.getRef();
    if (!task || !present) return 0;
    const before = this.getAchieveTypeRef(type).filter(ref => ref !== present && ref.count <= present.count);
    return before.length + Number(task.state === net.TaskState.Finished);
  }

  isTaskTypeFinish(type: number): boolean {
    return this.getTaskFinishCount(type) === this.getAchieveTypeRef(type).length;
  }

  clear() {
    this.tasks.clear();
  }
}
