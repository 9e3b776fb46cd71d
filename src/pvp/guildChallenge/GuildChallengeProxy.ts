import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** What others ask of the challenge. */
export interface GuildChallenge {
  refId: number;
  /** When it is over. */
  endTime: number;
  /** Picture of its boss. */
  bossHead: string;
  canBattleStatus(): boolean;
}

/** The guild challenge. There is none yet. */
export class GuildChallengeProxy extends BaseProxy {
  static readonly NAME = 'GuildChallengeProxy';

  static get re(): GuildChallengeProxy {
    return proxyOf(this);
  }

  getVO(): GuildChallenge | null {
    return null;
  }

  enterGuildBoss(_refId: number) {}

  clear() {}
}
