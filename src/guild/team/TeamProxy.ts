import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The player's team. */
export class TeamProxy extends BaseProxy {
  static readonly NAME = 'TeamProxy';

  static get re(): TeamProxy {
    return proxyOf(this);
  }

  get team(): object | null {
    return null;
  }

  clear() {}
}
