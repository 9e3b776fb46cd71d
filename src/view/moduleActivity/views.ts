import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { RPModuleActivityCtrl } from '#activity/moduleConsumeRank/RPModuleActivityCtrl';
import type { FeatureViews } from '#frame/Feature';
import { net } from '#protocol';
import { ActTaskTwoView } from '../actModule/ActTaskTwoView';
import { actRanksFrom } from '../actModule/actRank';
import { ModuleActivityGift } from './ModuleActivityGift';
import { ModuleActivityLogin } from './ModuleActivityLogin';
import { ModuleActivityMain } from './ModuleActivityMain';
import { ModuleActivityRecord } from './ModuleActivityRecord';
import { ModuleLottery } from './ModuleLottery';
import { ModuleRewardDialog } from './ModuleRewardDialog';
import { ModuleRewardPreview } from './ModuleRewardPreview';
import { ModuleShop } from './ModuleShop';
import { ModuleSign } from './ModuleSign';

actRanksFrom(net.CmdEnumActivityType.ModuleConsumeRank, (activityId, page) =>
  ModuleConsumeRankProxy.re.sendModuleConsumeRankInfo(activityId, page),
);

export default {
  windows: [
    ModuleActivityMain,
    ModuleActivityLogin,
    ModuleSign,
    ModuleLottery,
    ModuleRewardDialog,
    ModuleRewardPreview,
    ModuleActivityRecord,
    ModuleShop,
    ModuleActivityGift,
    ActTaskTwoView,
  ],
  redPoints: [RPModuleActivityCtrl],
} satisfies FeatureViews;
