import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The select shop. */
export class SelectShopProxy extends BaseProxy {
  static readonly NAME = 'SelectShopProxy';

  static get re(): SelectShopProxy {
    return proxyOf(this);
  }

  isOpen(): boolean {
    return false;
  }

  clear() {}
}
