import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Shops. */
export class ShopProxy extends BaseProxy {
  static readonly NAME = 'ShopProxy';

  static get re(): ShopProxy {
    return proxyOf(this);
  }

  clear() {}
}
