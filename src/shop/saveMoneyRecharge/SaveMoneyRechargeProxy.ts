import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The recharge that saves money. */
export class SaveMoneyRechargeProxy extends BaseProxy {
  static readonly NAME = 'SaveMoneyRechargeProxy';

  static get re(): SaveMoneyRechargeProxy {
    return proxyOf(this);
  }

  clear() {}
}
