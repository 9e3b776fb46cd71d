import type { Feature } from '#frame/Feature';
import { GeneralProxy } from './GeneralProxy';

export const generalFeature: Feature = { proxies: [GeneralProxy] };
