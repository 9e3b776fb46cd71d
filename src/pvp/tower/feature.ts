import type { Feature } from '#frame/Feature';
import { TowerProxy } from './TowerProxy';

export const towerFeature: Feature = { proxies: [TowerProxy] };
