import type { Feature } from '#frame/Feature';
import { GemProxy } from './GemProxy';

export const gemFeature: Feature = { proxies: [GemProxy] };
