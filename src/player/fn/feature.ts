import type { Feature } from '#frame/Feature';
import { FnProxy } from './FnProxy';

export const fnFeature: Feature = { proxies: [FnProxy] };
