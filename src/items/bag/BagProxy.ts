import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Taking items apart. */
export class BagProxy extends BaseProxy {
  static readonly NAME = 'BagProxy';

  static get re(): BagProxy {
    return proxyOf(this);
  }

  clear() {}
}
