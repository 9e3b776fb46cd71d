import type { Feature } from '#frame/Feature';
import { SelectShopProxy } from './SelectShopProxy';

export const selectShopFeature: Feature = { proxies: [SelectShopProxy] };
