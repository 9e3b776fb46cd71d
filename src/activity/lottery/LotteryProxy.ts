import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Recruiting. */
export class LotteryProxy extends BaseProxy {
  static readonly NAME = 'LotteryProxy';

  static get re(): LotteryProxy {
    return proxyOf(this);
  }

  clear() {}
}
