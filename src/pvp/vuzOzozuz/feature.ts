import type { Feature } from '#frame/Feature';
import { VuzOzozuzProxy } from './VuzOzozuzProxy';

export const vuzOzozuzFeature: Feature = { proxies: [VuzOzozuzProxy] };
