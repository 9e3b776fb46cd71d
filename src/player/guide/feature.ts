import type { Feature } from '#frame/Feature';
import { GuideProxy } from './GuideProxy';

export const guideFeature: Feature = { proxies: [GuideProxy] };
