import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The carnival. */
export class CarnivalProxy extends BaseProxy {
  static readonly NAME = 'CarnivalProxy';

  static get re(): CarnivalProxy {
    return proxyOf(this);
  }

  clear() {}
}
