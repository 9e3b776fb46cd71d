import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Direct purchase. */
export class DirectPurchaseProxy extends BaseProxy {
  static readonly NAME = 'DirectPurchaseProxy';

  static get re(): DirectPurchaseProxy {
    return proxyOf(this);
  }

  clear() {}
}
