import type { Feature } from '#frame/Feature';
import { ActivityCmd } from './ActivityCmd';
import { DaySignInProxy } from './DaySignInProxy';

export const daySignInFeature: Feature = {
  proxies: [DaySignInProxy],
  commands: [ActivityCmd],
  views: async () => (await import('#view/activity/views')).default,
};
