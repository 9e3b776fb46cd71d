import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { RPTreasureCtrl } from '#hero/treasure/RPTreasureCtrl';
import { TreasureInfo } from './TreasureInfo';
import { TreasureSub } from './TreasureSub';

export default {
  pages: { [EFnId.Treasure]: TreasureSub },
  windows: [TreasureInfo],
  redPoints: [RPTreasureCtrl],
} satisfies FeatureViews;
