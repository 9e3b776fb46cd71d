import type { Feature } from '#frame/Feature';
import { MountCmd } from './MountCmd';
import { MountProxy } from './MountProxy';

export const mountFeature: Feature = {
  proxies: [MountProxy],
  commands: [MountCmd],
  views: async () => (await import('#view/mount/views')).default,
};
