import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The lucky wheel. */
export class LuckyTurnProxy extends BaseProxy {
  static readonly NAME = 'LuckyTurnProxy';

  static get re(): LuckyTurnProxy {
    return proxyOf(this);
  }

  clear() {}
}
