import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Instances. */
export class InsProxy extends BaseProxy {
  static readonly NAME = 'InsProxy';

  static get re(): InsProxy {
    return proxyOf(this);
  }

  clear() {}
}
