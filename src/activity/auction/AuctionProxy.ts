import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The auction. */
export class AuctionProxy extends BaseProxy {
  static readonly NAME = 'AuctionProxy';

  static get re(): AuctionProxy {
    return proxyOf(this);
  }

  clear() {}
}
