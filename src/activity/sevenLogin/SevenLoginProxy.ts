import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The seven-day login. */
export class SevenLoginProxy extends BaseProxy {
  static readonly NAME = 'SevenLoginProxy';

  static get re(): SevenLoginProxy {
    return proxyOf(this);
  }

  /** There are days left to claim. */
  isOpen(): boolean {
    return false;
  }

  clear() {}
}
