import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Treasures. */
export class TreasureProxy extends BaseProxy {
  static readonly NAME = 'TreasureProxy';

  static get re(): TreasureProxy {
    return proxyOf(this);
  }

  clear() {}
}
