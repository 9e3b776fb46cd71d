import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The day's first recharge. */
export class DailyFirstRechargeProxy extends BaseProxy {
  static readonly NAME = 'DailyFirstRechargeProxy';

  static get re(): DailyFirstRechargeProxy {
    return proxyOf(this);
  }

  clear() {}
}
