import type { Feature } from '#frame/Feature';
import { LoginProxy } from './LoginProxy';

export const accountFeature: Feature = { proxies: [LoginProxy] };
