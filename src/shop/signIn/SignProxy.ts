import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The recharge sign-in. */
export class SignProxy extends BaseProxy {
  static readonly NAME = 'SignProxy';

  static get re(): SignProxy {
    return proxyOf(this);
  }

  clear() {}
}
