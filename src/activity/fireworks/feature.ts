import type { Feature } from '#frame/Feature';
import { FireworksProxy } from './FireworksProxy';

export const fireworksFeature: Feature = { proxies: [FireworksProxy] };
