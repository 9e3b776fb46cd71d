import type { Feature } from '#frame/Feature';
import { GemProxy } from './GemProxy';

export const gemFeature: Feature = {
  proxies: [GemProxy],
  views: async () => (await import('#view/gem/views')).default,
};
