import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The bag's items. */
export class ItemProxy extends BaseProxy {
  static readonly NAME = 'ItemProxy';

  static get re(): ItemProxy {
    return proxyOf(this);
  }

  clear() {}
}
