import type { Feature } from '#frame/Feature';
import { DailyFirstRechargeProxy } from './DailyFirstRechargeProxy';

export const dailyFirstRechargeFeature: Feature = { proxies: [DailyFirstRechargeProxy] };
