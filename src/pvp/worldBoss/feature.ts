import type { Feature } from '#frame/Feature';
import { WorldBossProxy } from './WorldBossProxy';

export const worldBossFeature: Feature = { proxies: [WorldBossProxy] };
