import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Rank races across servers. */
export class KfBusterRankProxy extends BaseProxy {
  static readonly NAME = 'KfBusterRankProxy';

  static get re(): KfBusterRankProxy {
    return proxyOf(this);
  }

  clear() {}
}
