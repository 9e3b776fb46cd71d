import type { Feature } from '#frame/Feature';
import { KfBusterRankProxy } from './KfBusterRankProxy';

export const kfBusterRankFeature: Feature = { proxies: [KfBusterRankProxy] };
