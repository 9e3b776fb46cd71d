import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Accounts, game configuration and login check. */
export class LoginProxy extends BaseProxy {
  static readonly NAME = 'LoginProxy';

  static get re(): LoginProxy {
    return proxyOf(this);
  }

  clear() {}
}
