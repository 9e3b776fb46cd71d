import type { Feature } from '#frame/Feature';
import { MarketProxy } from './MarketProxy';

export const marketFeature: Feature = { proxies: [MarketProxy] };
