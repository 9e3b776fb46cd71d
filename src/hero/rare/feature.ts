import type { Feature } from '#frame/Feature';
import { RareProxy } from './RareProxy';

export const rareFeature: Feature = { proxies: [RareProxy] };
