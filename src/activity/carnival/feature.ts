import type { Feature } from '#frame/Feature';
import { CarnivalProxy } from './CarnivalProxy';

export const carnivalFeature: Feature = { proxies: [CarnivalProxy] };
