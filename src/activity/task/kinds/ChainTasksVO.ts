import { EFnId } from '#frame/enums/EFnId';
import { GameSetting } from '#frame/settings/GameSetting';
import { net } from '#protocol';
import type { TaskVO } from '../TaskVO';
import type { TaskChainRef } from '../taskRefs';
import { TasksVO } from './TasksVO';

/** Tasks that begin anew after a time. Those of one type follow each other. */
export abstract class ChainTasksVO extends TasksVO<TaskChainRef> {
  private readonly tasks = new Map<number, TaskVO<TaskChainRef>>();

  setData(data: net.CmdTaskInfoVO) {
    const task = this.tasks.get(data.refId) ?? this.make();
    this.tasks.set(data.refId, task.copy(data));
  }

  getTask(refId: number): TaskVO<TaskChainRef> | null {
    return this.tasks.get(refId) ?? null;
  }

  /** Those that one can see: of each chain up to the first that is not over. */
  getTasks(): TaskVO<TaskChainRef>[] {
    const known = [...this.tasks.values()].filter(task => task.refId && task.getRef() && this.isOffered(task));
    return this.sortVO(known.filter(task => this.isReached(task.getRef()!)));
  }

  protected isOffered(_task: TaskVO): boolean {
    return true;
  }

  /** A task whose forerunner the server does not know begins its chain. */
  private isReached({ preTask }: TaskChainRef): boolean {
    const before = preTask && this.tasks.get(preTask);
    return !before || before.state === net.TaskState.Finished;
  }

  clear() {
    for (const task of this.tasks.values()) task.reset();
    this.tasks.clear();
  }
}

export class DailyTasksVO extends ChainTasksVO {
  constructor() {
    super(net.CmdTaskType.Daily, 'TaskDailyRef');
  }

  /** Without a host that shows adverts there are none to watch. */
  protected override isOffered(task: TaskVO): boolean {
    return GameSetting.hasAd || task.getEventId() !== EFnId.AD;
  }
}

export class WeekTasksVO extends ChainTasksVO {
  constructor() {
    super(net.CmdTaskType.Weekly, 'TaskWeekRef');
  }
}
