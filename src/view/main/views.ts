import type { FeatureViews } from '#frame/Feature';
import { MainLowerRTScript } from './MainLowerRTScript';
import { MainOtherUpperRTScript } from './MainOtherUpperRTScript';
import { MainTScript } from './MainTScript';
import { MainUP } from './MainUP';
import { MainUpperRTScript } from './MainUpperRTScript';
import { MainView } from './MainView';
import { MainChatBar } from './widgets/MainChatBar';
import { MainCombine } from './widgets/MainCombine';
import { MainFnPreview } from './widgets/MainFnPreview';
import { MainLevelLimitTips } from './widgets/MainLevelLimitTips';
import { MainQuickOpen } from './widgets/MainQuickOpen';
import { MainQuickUse } from './widgets/MainQuickUse';
import { MainTask } from './widgets/MainTask';
import { ResLimitTips } from './widgets/ResLimitTips';

export default {
  windows: [MainView],
  mainWidgets: {
    MainTask,
    MainCombine,
    MainFnPreview,
    MainLevelLimitTips,
    MainQuickOpen,
    MainQuickUse,
  },
  classes: {
    'view/main/widgets/MainChatBar': MainChatBar,
    'view/main/ResLimitTips': ResLimitTips,
    'view/main/MainTScript': MainTScript,
    'view/main/MainUP': MainUP,
    'view/main/MainUpperRTScript': MainUpperRTScript,
    'view/main/MainOtherUpperRTScript': MainOtherUpperRTScript,
    'view/main/MainLowerRTScript': MainLowerRTScript,
  },
} satisfies FeatureViews;
