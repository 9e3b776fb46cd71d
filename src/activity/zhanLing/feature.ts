import type { Feature } from '#frame/Feature';
import { ZhanLingProxy } from './ZhanLingProxy';

export const zhanLingFeature: Feature = { proxies: [ZhanLingProxy] };
