import type { Feature } from '#frame/Feature';
import { MonthCardProxy } from './MonthCardProxy';

export const monthCardFeature: Feature = { proxies: [MonthCardProxy] };
