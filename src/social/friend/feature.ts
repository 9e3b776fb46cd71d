import type { Feature } from '#frame/Feature';
import { FriendProxy } from './FriendProxy';

export const friendFeature: Feature = { proxies: [FriendProxy] };
