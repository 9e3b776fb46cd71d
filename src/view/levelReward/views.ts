import { RPLevelRewardCtrl } from '#activity/levelReward/RPLevelRewardCtrl';
import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { LevelRewardMainItem } from './LevelRewardMainItem';
import { LevelRewardSub } from './LevelRewardSub';

export default {
  pages: { [EFnId.LevelReward]: LevelRewardSub },
  classes: { 'view/levelReward/item/LevelRewardMainItem': LevelRewardMainItem },
  redPoints: [RPLevelRewardCtrl],
} satisfies FeatureViews;
