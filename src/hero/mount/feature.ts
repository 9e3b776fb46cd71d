import type { Feature } from '#frame/Feature';
import { MountProxy } from './MountProxy';

export const mountFeature: Feature = { proxies: [MountProxy] };
