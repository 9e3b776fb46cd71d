import type { Feature } from '#frame/Feature';
import { DActivityProxy } from './DActivityProxy';

export const deliveryFeature: Feature = { proxies: [DActivityProxy] };
