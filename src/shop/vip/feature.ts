import type { Feature } from '#frame/Feature';
import { VipProxy } from './VipProxy';

export const vipFeature: Feature = { proxies: [VipProxy] };
