import type { Feature } from '#frame/Feature';
import { VoyageProxy } from './VoyageProxy';

export const voyageFeature: Feature = { proxies: [VoyageProxy] };
