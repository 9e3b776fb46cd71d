import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Matching. */
export class MatchProxy extends BaseProxy {
  static readonly NAME = 'MatchProxy';

  static get re(): MatchProxy {
    return proxyOf(this);
  }

  clear() {}
}
