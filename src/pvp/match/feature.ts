import type { Feature } from '#frame/Feature';
import { MatchProxy } from './MatchProxy';

export const matchFeature: Feature = { proxies: [MatchProxy] };
