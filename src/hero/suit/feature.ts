import type { Feature } from '#frame/Feature';
import { SuitProxy } from './SuitProxy';

export const suitFeature: Feature = { proxies: [SuitProxy] };
