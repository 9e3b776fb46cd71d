import { EInsType } from '#combat/enums';
import type { Feature } from '#frame/Feature';
import { GuildChallengeProxy } from './GuildChallengeProxy';

export const guildChallengeFeature: Feature = {
  proxies: [GuildChallengeProxy],
  fights: { [EInsType.GuildChallenge]: { judged: 'crew' } },
};
