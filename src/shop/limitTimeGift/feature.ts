import type { Feature } from '#frame/Feature';
import { LimitTimeGiftProxy } from './LimitTimeGiftProxy';

export const limitTimeGiftFeature: Feature = { proxies: [LimitTimeGiftProxy] };
