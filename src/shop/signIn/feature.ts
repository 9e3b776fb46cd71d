import type { Feature } from '#frame/Feature';
import { SignProxy } from './SignProxy';

export const signInFeature: Feature = { proxies: [SignProxy] };
