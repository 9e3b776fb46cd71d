import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Suits. */
export class SuitProxy extends BaseProxy {
  static readonly NAME = 'SuitProxy';

  static get re(): SuitProxy {
    return proxyOf(this);
  }

  clear() {}
}
