import type { Feature } from '#frame/Feature';
import { ArenaProxy } from './ArenaProxy';

export const arenaFeature: Feature = { proxies: [ArenaProxy] };
