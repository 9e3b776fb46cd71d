import type { Feature } from '#frame/Feature';
import { VoyageCmd } from './VoyageCmd';
import { VoyageProxy } from './VoyageProxy';

export const voyageFeature: Feature = {
  proxies: [VoyageProxy],
  commands: [VoyageCmd],
  views: async () => (await import('#view/voyage/views')).default,
};
