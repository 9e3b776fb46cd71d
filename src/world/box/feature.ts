import type { Feature } from '#frame/Feature';
import { BoxProxy } from './BoxProxy';

export const boxFeature: Feature = { proxies: [BoxProxy] };
