import type { Feature } from '#frame/Feature';
import { MonthCardCmd } from './MonthCardCmd';
import { MonthCardProxy } from './MonthCardProxy';

export const monthCardFeature: Feature = {
  proxies: [MonthCardProxy],
  commands: [MonthCardCmd],
  views: async () => (await import('#view/monthCard/views')).default,
};
