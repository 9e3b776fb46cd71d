import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Heroes and the line-up. */
export class GeneralProxy extends BaseProxy {
  static readonly NAME = 'GeneralProxy';

  static get re(): GeneralProxy {
    return proxyOf(this);
  }

  clear() {}
}
