import { RPActivityCtrl } from '#activity/daySignIn/RPActivityCtrl';
import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { ActivityMainView } from './ActivityMainView';
import { DaySigninItem } from './DaySigninItem';
import { DaySigninSub } from './DaySigninSub';

export default {
  pages: { [EFnId.DaySignin]: DaySigninSub },
  windows: [ActivityMainView],
  classes: { 'view/activity/daySignin/item/DaySigninItem': DaySigninItem },
  redPoints: [RPActivityCtrl],
} satisfies FeatureViews;
