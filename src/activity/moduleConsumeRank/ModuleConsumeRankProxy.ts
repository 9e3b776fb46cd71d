import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The ranks of spending. */
export class ModuleConsumeRankProxy extends BaseProxy {
  static readonly NAME = 'ModuleConsumeRankProxy';

  static get re(): ModuleConsumeRankProxy {
    return proxyOf(this);
  }

  isOpen(_fnId: number): boolean {
    return false;
  }

  clear() {}
}
