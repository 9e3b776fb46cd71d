import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Gems. */
export class GemProxy extends BaseProxy {
  static readonly NAME = 'GemProxy';

  static get re(): GemProxy {
    return proxyOf(this);
  }

  clear() {}
}
