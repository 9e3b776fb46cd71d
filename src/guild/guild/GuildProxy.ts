import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The guild. */
export class GuildProxy extends BaseProxy {
  static readonly NAME = 'GuildProxy';

  static get re(): GuildProxy {
    return proxyOf(this);
  }

  clear() {}
}
