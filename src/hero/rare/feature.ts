import type { Feature } from '#frame/Feature';
import { RareProxy } from './RareProxy';

/** The draws have no window of their own: they are pages of those of pets and mounts. */
export const rareFeature: Feature = {
  proxies: [RareProxy],
  views: async () => (await import('#view/rare/views')).default,
};
