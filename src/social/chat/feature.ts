import type { Feature } from '#frame/Feature';
import { ChatCmd } from './ChatCmd';
import { ChatProxy } from './ChatProxy';

export const chatFeature: Feature = {
  proxies: [ChatProxy],
  commands: [ChatCmd],
  views: async () => (await import('#view/chat/views')).default,
};
