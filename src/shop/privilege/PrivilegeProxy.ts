import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Privilege cards. */
export class PrivilegeProxy extends BaseProxy {
  static readonly NAME = 'PrivilegeProxy';

  static get re(): PrivilegeProxy {
    return proxyOf(this);
  }

  clear() {}
}
