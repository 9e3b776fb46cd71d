import type { FeatureViews } from '#frame/Feature';
import { RPTreasureCtrl } from '#hero/treasure/RPTreasureCtrl';
import { TreasureInfo } from './TreasureInfo';

export default { windows: [TreasureInfo], redPoints: [RPTreasureCtrl] } satisfies FeatureViews;
