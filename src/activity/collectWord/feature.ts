import type { Feature } from '#frame/Feature';
import { CollectWordProxy } from './CollectWordProxy';

export const collectWordFeature: Feature = { proxies: [CollectWordProxy] };
