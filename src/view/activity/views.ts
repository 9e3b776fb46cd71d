import { RPActivityCtrl } from '#activity/daySignIn/RPActivityCtrl';
import type { FeatureViews } from '#frame/Feature';
import { ActivityMainView } from './ActivityMainView';
import { DaySigninItem } from './DaySigninItem';

export default {
  windows: [ActivityMainView],
  classes: { 'view/activity/daySignin/item/DaySigninItem': DaySigninItem },
  redPoints: [RPActivityCtrl],
} satisfies FeatureViews;
