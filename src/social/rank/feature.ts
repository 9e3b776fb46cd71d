import type { Feature } from '#frame/Feature';
import { RankProxy } from './RankProxy';

export const rankFeature: Feature = {
  proxies: [RankProxy],
  views: async () => (await import('#view/rank/views')).default,
};
