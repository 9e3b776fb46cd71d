import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The first charge. */
export class FirstChargeProxy extends BaseProxy {
  static readonly NAME = 'FirstChargeProxy';

  static get re(): FirstChargeProxy {
    return proxyOf(this);
  }

  clear() {}
}
