import type { Feature } from '#frame/Feature';
import { TaskCmd } from './TaskCmd';
import { TaskProxy } from './TaskProxy';

export const taskFeature: Feature = {
  proxies: [TaskProxy],
  commands: [TaskCmd],
  views: async () => (await import('#view/daily/views')).default,
};
