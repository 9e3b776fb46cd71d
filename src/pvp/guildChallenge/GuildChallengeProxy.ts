import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The guild challenge. */
export class GuildChallengeProxy extends BaseProxy {
  static readonly NAME = 'GuildChallengeProxy';

  static get re(): GuildChallengeProxy {
    return proxyOf(this);
  }

  getVO(): { canBattleStatus(): boolean } | null {
    return null;
  }

  clear() {}
}
