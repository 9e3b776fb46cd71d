import type { FeatureViews } from '#frame/Feature';
import { RPRankCtrl } from '#social/rank/RPRankCtrl';
import { RankFirstPassReward } from './RankFirstPassReward';
import { RankFirstPassRewardItem } from './RankFirstPassRewardItem';
import { RankItem } from './RankItem';
import { RankMain } from './RankMain';
import { RankRewardItem } from './RankRewardItem';
import { RankTopItem } from './RankTopItem';

export default {
  windows: [RankMain, RankFirstPassReward],
  classes: {
    'view/rank/RankFirstPassRewardItem': RankFirstPassRewardItem,
    'view/rank/RankItem': RankItem,
    'view/rank/RankRewardItem': RankRewardItem,
    'view/rank/RankTopItem': RankTopItem,
  },
  redPoints: [RPRankCtrl],
} satisfies FeatureViews;
