import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The daily supply. */
export class DailySupplyProxy extends BaseProxy {
  static readonly NAME = 'DailySupplyProxy';

  static get re(): DailySupplyProxy {
    return proxyOf(this);
  }

  clear() {}
}
