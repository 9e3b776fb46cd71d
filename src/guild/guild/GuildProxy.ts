import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The guild. */
export class GuildProxy extends BaseProxy {
  static readonly NAME = 'GuildProxy';

  static get re(): GuildProxy {
    return proxyOf(this);
  }

  isHaveGuild(): boolean {
    return false;
  }

  getGuildBossVO(): object | null {
    return null;
  }

  /** Tells the main screen when the guild's boss can be fought. */
  openGuildBossTips() {}

  clear() {}
}
