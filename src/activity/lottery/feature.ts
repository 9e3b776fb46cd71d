import type { Feature } from '#frame/Feature';
import { LotteryCmd } from './LotteryCmd';
import { LotteryProxy } from './LotteryProxy';

export const lotteryFeature: Feature = {
  proxies: [LotteryProxy],
  commands: [LotteryCmd],
  views: async () => (await import('#view/lottery/views')).default,
};
