import { RPZhanLingCtrl } from '#activity/zhanLing/RPZhanLingCtrl';
import type { FeatureViews } from '#frame/Feature';
import { ModuleZhanLing } from './ModuleZhanLing';
import { passPages } from './pages';
import { ZhanLingBtnScript } from './ZhanLingBtnScript';
import { ZhanLingGood } from './ZhanLingGood';
import { ZhanLingViewMain } from './ZhanLingViewMain';

export default {
  windows: [ZhanLingViewMain, ModuleZhanLing],
  pages: passPages,
  classes: { 'view/zhanLing/ZhanLingGood': ZhanLingGood, 'view/zhanLing/ZhanLingBtnScript': ZhanLingBtnScript },
  redPoints: [RPZhanLingCtrl],
} satisfies FeatureViews;
