import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { ActRankReward } from '../actModule/ActRankReward';
import { ActRankView } from '../actModule/ActRankView';
import { BusterRankDialog } from './BusterRankDialog';
import { BusterRankMain } from './BusterRankMain';
import { BusterRankSub } from './BusterRankSub';

export default {
  windows: [BusterRankMain, BusterRankDialog, ActRankView, ActRankReward],
  pages: {
    [EFnId.BusterRankPower]: BusterRankSub,
    [EFnId.BusterRankLottery]: BusterRankSub,
    [EFnId.BusterRankTower]: BusterRankSub,
  },
} satisfies FeatureViews;
