import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The daily sign-in. */
export class DaySignInProxy extends BaseProxy {
  static readonly NAME = 'DaySignInProxy';

  static get re(): DaySignInProxy {
    return proxyOf(this);
  }

  clear() {}
}
