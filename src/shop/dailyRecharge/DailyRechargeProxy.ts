import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Daily and cumulative recharge. */
export class DailyRechargeProxy extends BaseProxy {
  static readonly NAME = 'DailyRechargeProxy';

  static get re(): DailyRechargeProxy {
    return proxyOf(this);
  }

  clear() {}
}
