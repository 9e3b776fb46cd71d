import type { FeatureViews } from '#frame/Feature';
import { RPRareCtrl } from '#hero/rare/RPRareCtrl';
import { RareReward } from './RareReward';

export default { windows: [RareReward], redPoints: [RPRareCtrl] } satisfies FeatureViews;
