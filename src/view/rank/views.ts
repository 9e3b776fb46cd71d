import type { FeatureViews } from '#frame/Feature';
import { RankFirstPassReward } from './RankFirstPassReward';
import { RankFirstPassRewardItem } from './RankFirstPassRewardItem';

export default {
  windows: [RankFirstPassReward],
  classes: { 'view/rank/RankFirstPassRewardItem': RankFirstPassRewardItem },
} satisfies FeatureViews;
