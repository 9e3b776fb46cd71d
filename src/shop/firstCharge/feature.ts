import type { Feature } from '#frame/Feature';
import { FirstChargeProxy } from './FirstChargeProxy';

export const firstChargeFeature: Feature = { proxies: [FirstChargeProxy] };
