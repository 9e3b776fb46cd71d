import type { Feature } from '#frame/Feature';
import { DailyRechargeProxy } from './DailyRechargeProxy';

export const dailyRechargeFeature: Feature = { proxies: [DailyRechargeProxy] };
