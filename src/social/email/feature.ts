import type { Feature } from '#frame/Feature';
import { EmailProxy } from './EmailProxy';

export const emailFeature: Feature = { proxies: [EmailProxy] };
