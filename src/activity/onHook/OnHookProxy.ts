import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Offline earnings. */
export class OnHookProxy extends BaseProxy {
  static readonly NAME = 'OnHookProxy';

  static get re(): OnHookProxy {
    return proxyOf(this);
  }

  clear() {}
}
