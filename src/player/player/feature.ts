import type { Feature } from '#frame/Feature';
import { PlayerProxy } from './PlayerProxy';

export const playerFeature: Feature = { proxies: [PlayerProxy] };
