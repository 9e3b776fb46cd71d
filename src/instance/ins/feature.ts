import type { Feature } from '#frame/Feature';
import { InsProxy } from './InsProxy';

export const insFeature: Feature = { proxies: [InsProxy] };
