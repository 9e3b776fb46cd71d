import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** VIP levels. */
export class VipProxy extends BaseProxy {
  static readonly NAME = 'VipProxy';

  static get re(): VipProxy {
    return proxyOf(this);
  }

  clear() {}
}
