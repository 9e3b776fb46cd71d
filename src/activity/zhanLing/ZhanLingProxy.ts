import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Battle passes. */
export class ZhanLingProxy extends BaseProxy {
  static readonly NAME = 'ZhanLingProxy';

  static get re(): ZhanLingProxy {
    return proxyOf(this);
  }

  isOpen(_fnId: number): boolean {
    return false;
  }

  clear() {}
}
