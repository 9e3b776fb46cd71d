import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The first charge. */
export class FirstChargeProxy extends BaseProxy {
  static readonly NAME = 'FirstChargeProxy';

  static get re(): FirstChargeProxy {
    return proxyOf(this);
  }

  /** Every reward of the group is taken; so it is as long as there is none. */
  getChargeAllReward(_group: number): boolean {
    return true;
  }

  clear() {}
}
