import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The pay flow. */
export class PayProxy extends BaseProxy {
  static readonly NAME = 'PayProxy';

  static get re(): PayProxy {
    return proxyOf(this);
  }

  /** What can be bought, asked for once the game is entered. */
  requestPayProducts() {}

  clear() {}
}
