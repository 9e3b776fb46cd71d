import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Module activities. */
export class ModuleActivityProxy extends BaseProxy {
  static readonly NAME = 'ModuleActivityProxy';

  static get re(): ModuleActivityProxy {
    return proxyOf(this);
  }

  isOpen(_fnId: number): boolean {
    return false;
  }

  clear() {}
}
