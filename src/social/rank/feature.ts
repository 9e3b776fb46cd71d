import type { Feature } from '#frame/Feature';
import { RankCmd } from './RankCmd';
import { RankProxy } from './RankProxy';

export const rankFeature: Feature = {
  proxies: [RankProxy],
  commands: [RankCmd],
  views: async () => (await import('#view/rank/views')).default,
};
