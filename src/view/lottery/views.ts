import { RPLotteryCtrl } from '#activity/lottery/RPLotteryCtrl';
import type { FeatureViews } from '#frame/Feature';
import { LotteryAutoBtnItem } from './LotteryAutoBtnItem';
import { LotteryAutoDialog } from './LotteryAutoDialog';
import { LotteryGetDebrisDialog } from './LotteryGetDebrisDialog';
import { LotteryGetPlayerDialog } from './LotteryGetPlayerDialog';
import { LotteryMainView } from './LotteryMainView';
import { LotteryPlayerItem } from './LotteryPlayerItem';

export default {
  windows: [LotteryMainView, LotteryAutoDialog, LotteryGetPlayerDialog, LotteryGetDebrisDialog],
  classes: {
    'view/lottery/item/LotteryPlayerItem': LotteryPlayerItem,
    'view/lottery/item/LotteryAutoBtnItem': LotteryAutoBtnItem,
  },
  redPoints: [RPLotteryCtrl],
} satisfies FeatureViews;
