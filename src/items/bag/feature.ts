/*
 * Bundles the bag's proxy and command; its views are imported only when asked for.
 */
import type { Feature } from '#frame/Feature';
import { BagCmd } from './BagCmd';
import { BagProxy } from './BagProxy';

export const bagFeature: Feature = {
  proxies: [BagProxy],
  commands: [BagCmd],
  views: async () => (await import('#view/bag/views')).default,
};
