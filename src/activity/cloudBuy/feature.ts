import type { Feature } from '#frame/Feature';
import { CloudBuyProxy } from './CloudBuyProxy';

export const cloudBuyFeature: Feature = { proxies: [CloudBuyProxy] };
