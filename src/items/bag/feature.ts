import type { Feature } from '#frame/Feature';
import { BagProxy } from './BagProxy';

export const bagFeature: Feature = { proxies: [BagProxy] };
