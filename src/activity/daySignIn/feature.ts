import type { Feature } from '#frame/Feature';
import { DaySignInProxy } from './DaySignInProxy';

export const daySignInFeature: Feature = { proxies: [DaySignInProxy] };
