import type { Feature } from '#frame/Feature';
import { SevenLoginProxy } from './SevenLoginProxy';

export const sevenLoginFeature: Feature = { proxies: [SevenLoginProxy] };
