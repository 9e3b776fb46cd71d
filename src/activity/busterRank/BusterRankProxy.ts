import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Rank races. */
export class BusterRankProxy extends BaseProxy {
  static readonly NAME = 'BusterRankProxy';

  static get re(): BusterRankProxy {
    return proxyOf(this);
  }

  isOpne(_fnId: number): boolean {
    return false;
  }

  clear() {}
}
