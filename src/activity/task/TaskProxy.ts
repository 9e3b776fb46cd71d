import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Tasks. */
export class TaskProxy extends BaseProxy {
  static readonly NAME = 'TaskProxy';

  static get re(): TaskProxy {
    return proxyOf(this);
  }

  clear() {}
}
