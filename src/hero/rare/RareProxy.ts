import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Rare draws. */
export class RareProxy extends BaseProxy {
  static readonly NAME = 'RareProxy';

  static get re(): RareProxy {
    return proxyOf(this);
  }

  clear() {}
}
