import type { Feature } from '#frame/Feature';
import { GeneralCmd } from './GeneralCmd';
import { GeneralProxy } from './GeneralProxy';

export const generalFeature: Feature = {
  proxies: [GeneralProxy],
  commands: [GeneralCmd],
  views: async () => (await import('#view/general/views')).default,
};
