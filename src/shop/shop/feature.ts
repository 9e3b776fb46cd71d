import type { Feature } from '#frame/Feature';
import { ShopProxy } from './ShopProxy';

export const shopFeature: Feature = { proxies: [ShopProxy] };
