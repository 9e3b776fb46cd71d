import type { Feature } from '#frame/Feature';
import { TreasureProxy } from './TreasureProxy';

export const treasureFeature: Feature = { proxies: [TreasureProxy] };
