import type { Feature } from '#frame/Feature';
import { LotteryProxy } from './LotteryProxy';

export const lotteryFeature: Feature = { proxies: [LotteryProxy] };
