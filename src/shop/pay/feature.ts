import type { Feature } from '#frame/Feature';
import { PayProxy } from './PayProxy';
import { SDKCmd } from './SDKCmd';

export const payFeature: Feature = {
  proxies: [PayProxy],
  commands: [SDKCmd],
  views: async () => (await import('#view/pay/views')).default,
};
