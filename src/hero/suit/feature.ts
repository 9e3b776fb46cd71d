import type { Feature } from '#frame/Feature';
import { SuitCmd } from './SuitCmd';
import { SuitProxy } from './SuitProxy';

export const suitFeature: Feature = {
  proxies: [SuitProxy],
  commands: [SuitCmd],
  views: async () => (await import('#view/suit/views')).default,
};
