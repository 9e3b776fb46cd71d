import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Teams. */
export class TeamProxy extends BaseProxy {
  static readonly NAME = 'TeamProxy';

  static get re(): TeamProxy {
    return proxyOf(this);
  }

  clear() {}
}
