import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The sign-in of module activities. */
export class ModuleSignProxy extends BaseProxy {
  static readonly NAME = 'ModuleSignProxy';

  static get re(): ModuleSignProxy {
    return proxyOf(this);
  }

  isOpen(_fnId: number): boolean {
    return false;
  }

  clear() {}
}
