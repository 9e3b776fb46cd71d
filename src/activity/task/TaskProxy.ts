import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The chain of main tasks, told apart by their order in it. */
interface MainTasks {
  getCurTask(): { getRef(): { order: number } } | null;
  getTaskRef(refId: number): { order: number } | null;
}

/** Tasks. */
export class TaskProxy extends BaseProxy {
  static readonly NAME = 'TaskProxy';

  static get re(): TaskProxy {
    return proxyOf(this);
  }

  getMainTasks(): MainTasks | null {
    return null;
  }

  clear() {}
}
