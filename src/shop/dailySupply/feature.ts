import type { Feature } from '#frame/Feature';
import { DailySupplyProxy } from './DailySupplyProxy';

export const dailySupplyFeature: Feature = { proxies: [DailySupplyProxy] };
