import type { Feature } from '#frame/Feature';
import { OnHookProxy } from './OnHookProxy';

export const onHookFeature: Feature = {
  proxies: [OnHookProxy],
  popUps: { OnHookDialog: 'gain' },
  views: async () => (await import('#view/onHook/views')).default,
};
