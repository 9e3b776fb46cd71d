import type { Feature } from '#frame/Feature';
import { ItemProxy } from './ItemProxy';

export const itemFeature: Feature = { proxies: [ItemProxy] };
