import type { Feature } from '#frame/Feature';
import { DirectPurchaseProxy } from './DirectPurchaseProxy';

export const directPurchaseFeature: Feature = { proxies: [DirectPurchaseProxy] };
