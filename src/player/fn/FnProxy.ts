import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The functions that the server has opened. */
export class FnProxy extends BaseProxy {
  static readonly NAME = 'FnProxy';

  static get re(): FnProxy {
    return proxyOf(this);
  }

  /** Takes up the announcements that the player has not seen yet. */
  setTipsFnIds() {}

  clear() {}
}
