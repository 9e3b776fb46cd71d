import type { Feature } from '#frame/Feature';
import { BusterRankProxy } from './BusterRankProxy';

export const busterRankFeature: Feature = { proxies: [BusterRankProxy] };
