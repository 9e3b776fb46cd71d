import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** One-yuan gifts. */
export class OneYuanProxy extends BaseProxy {
  static readonly NAME = 'OneYuanProxy';

  static get re(): OneYuanProxy {
    return proxyOf(this);
  }

  clear() {}
}
