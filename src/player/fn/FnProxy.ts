import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The functions that the server has opened. */
export class FnProxy extends BaseProxy {
  static readonly NAME = 'FnProxy';

  static get re(): FnProxy {
    return proxyOf(this);
  }

  clear() {}
}
