import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Ranks. */
export class RankProxy extends BaseProxy {
  static readonly NAME = 'RankProxy';

  static get re(): RankProxy {
    return proxyOf(this);
  }

  clear() {}
}
