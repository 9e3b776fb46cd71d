import type { Feature } from '#frame/Feature';
import { OneYuanProxy } from './OneYuanProxy';

export const oneYuanFeature: Feature = { proxies: [OneYuanProxy] };
