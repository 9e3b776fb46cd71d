import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The arena. */
export class ArenaProxy extends BaseProxy {
  static readonly NAME = 'ArenaProxy';

  static get re(): ArenaProxy {
    return proxyOf(this);
  }

  clear() {}
}
