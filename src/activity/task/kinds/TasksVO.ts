import type { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import type { Row, TableName } from '#frame/tables/TableRows';
import { net } from '#protocol';
import { TaskVO } from '../TaskVO';
import type { TaskRef } from '../taskRefs';

type TaskTable = { [N in TableName]: Row<N> extends TaskRef ? N : never }[TableName];

const { Achieved, Finished } = net.TaskState;
const rankOf = ({ state }: TaskVO) => (state === Achieved ? -1 : state === Finished ? 1 : 0);
const placeOf = (task: TaskVO) => task.getRef()?.order || task.refId;

/** The tasks of one kind with their table. */
export abstract class TasksVO<R extends TaskRef = TaskRef> {
  protected readonly refs: Dictionary<R>;
  /** Ids by the rows' `order`. */
  private readonly groups: number[][] = [];

  constructor(
    readonly type: net.CmdTaskInfoVO['type'],
    table: TaskTable,
  ) {
    this.refs = RefLoader.it.gainDict(table) as Dictionary<TaskRef> as Dictionary<R>;
    for (const { refId, order } of this.refs.values) {
      const group = (order || 1) - 1;
      this.groups[group] ??= [];
      this.groups[group].push(refId);
    }
  }

  abstract setData(data: net.CmdTaskInfoVO): void;
  abstract getTask(refId: number): TaskVO<R> | null;
  abstract clear(): void;

  getTaskRef(refId: number): R | null {
    return this.refs.get(refId);
  }

  getTaskRefIds(group = 0): number[] {
    return this.groups[group] ?? [];
  }

  /** Those with a reward first, those that are over last. */
  sortVO<T extends TaskVO>(tasks: T[]): T[] {
    return tasks.sort((one, other) => rankOf(one) - rankOf(other) || placeOf(one) - placeOf(other));
  }

  protected make(): TaskVO<R> {
    return new TaskVO(this.type, this.refs);
  }
}
