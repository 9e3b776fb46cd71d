import type { Feature } from '#frame/Feature';
import { EmailCmd } from './EmailCmd';
import { EmailProxy } from './EmailProxy';

export const emailFeature: Feature = {
  proxies: [EmailProxy],
  commands: [EmailCmd],
  views: async () => (await import('#view/email/views')).default,
};
