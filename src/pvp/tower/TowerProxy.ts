import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The tower. */
export class TowerProxy extends BaseProxy {
  static readonly NAME = 'TowerProxy';

  static get re(): TowerProxy {
    return proxyOf(this);
  }

  clear() {}
}
