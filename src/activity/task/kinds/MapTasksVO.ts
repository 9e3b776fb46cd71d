import { net } from '#protocol';
import type { TaskVO } from '../TaskVO';
import type { TaskMapRef } from '../taskRefs';
import { TasksVO } from './TasksVO';

/** The small tasks of each map. */
export class MapTasksVO extends TasksVO<TaskMapRef> {
  private readonly tasks = new Map<number, TaskVO<TaskMapRef>>();

  constructor() {
    super(net.CmdTaskType.MapSmall, 'TaskMapRef');
  }

  setData(data: net.CmdTaskInfoVO) {
    const task = this.tasks.get(data.refId) ?? this.make();
    this.tasks.set(data.refId, task.copy(data));
  }

  getTask(refId: number): TaskVO<TaskMapRef> | null {
    return this.tasks.get(refId) ?? null;
  }

  /** By the scene. */
  getTasks(mapId: number): TaskVO<TaskMapRef>[] {
    return [...this.tasks.values()].filter(task => task.getRef()?.mapId === mapId);
  }

  isCanMapBigReward(mapId: number): boolean {
    const tasks = this.getTasks(mapId);
    return tasks.length > 0 && tasks.every(({ state }) => state === net.TaskState.Finished);
  }

  /** How much of a map's tasks is done, in percent with one decimal. */
  getAllTaskProg(mapId: number): number {
    const tasks = this.getTasks(mapId);
    if (!tasks.length) return 0;
    const parts = tasks.map(task =>
      task.state < net.TaskState.Achieved ? Math.min(1, task.progress / (task.getRef()?.count || 1)) : 1,
    );
    return Math.round((1000 * parts.reduce((sum, part) => sum + part, 0)) / tasks.length) / 10;
  }

  clear() {
    this.tasks.clear();
  }
}
