import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Limited-time gifts. */
export class LimitTimeGiftProxy extends BaseProxy {
  static readonly NAME = 'LimitTimeGiftProxy';

  static get re(): LimitTimeGiftProxy {
    return proxyOf(this);
  }

  clear() {}
}
