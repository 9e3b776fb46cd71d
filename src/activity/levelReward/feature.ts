import type { Feature } from '#frame/Feature';
import { LevelRewardProxy } from './LevelRewardProxy';

export const levelRewardFeature: Feature = { proxies: [LevelRewardProxy] };
