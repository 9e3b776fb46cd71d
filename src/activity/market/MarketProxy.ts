import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The market. */
export class MarketProxy extends BaseProxy {
  static readonly NAME = 'MarketProxy';

  static get re(): MarketProxy {
    return proxyOf(this);
  }

  isOpen(): boolean {
    return false;
  }

  clear() {}
}
