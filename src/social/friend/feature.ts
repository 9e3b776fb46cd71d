import type { Feature } from '#frame/Feature';
import { FriendCmd } from './FriendCmd';
import { FriendProxy } from './FriendProxy';

export const friendFeature: Feature = {
  proxies: [FriendProxy],
  commands: [FriendCmd],
  views: async () => (await import('#view/friend/views')).default,
};
