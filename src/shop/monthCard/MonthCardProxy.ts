import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Monthly cards. */
export class MonthCardProxy extends BaseProxy {
  static readonly NAME = 'MonthCardProxy';

  static get re(): MonthCardProxy {
    return proxyOf(this);
  }

  clear() {}
}
