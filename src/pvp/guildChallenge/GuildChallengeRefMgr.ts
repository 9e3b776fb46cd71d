import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { GuildChallengeBuffRef, GuildChallengeConfigRef, GuildChallengeRankRewardRef } from './guildChallengeRefs';

/** The tables of the guilds' challenge. */
export class GuildChallengeRefMgr {
  private readonly configs = RefLoader.it.gainDict('GuildChallengeConfigRef');
  private readonly buff = RefLoader.it.gainSingle('GuildChallengeBuffRef');
  private readonly rewards = RefLoader.it.gainArr('GuildChallengeRankRewardRef');

  static get it(): GuildChallengeRefMgr {
    return single(GuildChallengeRefMgr);
  }

  getConfigRef(refId: number): GuildChallengeConfigRef | null {
    return this.configs.get(refId);
  }

  getBuffRef(): GuildChallengeBuffRef {
    return this.buff;
  }

  getRankRewardRefs(): GuildChallengeRankRewardRef[] {
    return this.rewards;
  }
}
