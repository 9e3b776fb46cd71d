import type { Feature } from '#frame/Feature';
import { PayProxy } from './PayProxy';

export const payFeature: Feature = { proxies: [PayProxy] };
