import { EInsType } from '#combat/enums';
import { tagColours, whoseName } from '#combat/nameTags';
import type { Feature } from '#frame/Feature';
import { GuildChallengeProxy } from './GuildChallengeProxy';

export const guildChallengeFeature: Feature = {
  proxies: [GuildChallengeProxy],
  views: async () => (await import('#view/guildChallenge/views')).default,
  fights: {
    [EInsType.GuildChallenge]: {
      judged: 'crew',
      isCrowded: true,
      nameTag: hero => ({ text: whoseName(hero), colour: hero.selfActor ? tagColours.own : tagColours.ally }),
    },
  },
};
