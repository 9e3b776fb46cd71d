import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Collected words. */
export class CollectWordProxy extends BaseProxy {
  static readonly NAME = 'CollectWordProxy';

  static get re(): CollectWordProxy {
    return proxyOf(this);
  }

  isOpen(_fnId: number): boolean {
    return false;
  }

  clear() {}
}
