import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The guild's group buy. */
export class GuildGroupBuyProxy extends BaseProxy {
  static readonly NAME = 'GuildGroupBuyProxy';

  static get re(): GuildGroupBuyProxy {
    return proxyOf(this);
  }

  get isOpen(): boolean {
    return false;
  }

  clear() {}
}
