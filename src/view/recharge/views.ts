/*
 * Maps each function id of the recharge feature to the class that shows it, and names its red
 * point controller; a new tab needs its entry here.
 */
import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { RPDailyFirstRechargeCtrl } from '#shop/recharge/RPDailyFirstRechargeCtrl';
import { AccRechargeSub } from './AccRechargeSub';
import { DailyFirstRechargeSub } from './DailyFirstRechargeSub';
import { DailyRechargeSub } from './DailyRechargeSub';
import { DailySupplySub } from './DailySupplySub';
import { SaveMoneyRechargeSub } from './SaveMoneyRechargeSub';
import { SignInSub } from './SignInSub';

/**
 * `satisfies` checks the shape but keeps the exact type of the entries.
 */
export default {
  pages: {
    [EFnId.DailyRecharge]: DailyRechargeSub,
    [EFnId.AccRecharge]: AccRechargeSub,
    [EFnId.DailyFirstRecharge]: DailyFirstRechargeSub,
    [EFnId.DailySupply]: DailySupplySub,
    [EFnId.SignIn]: SignInSub,
    [EFnId.SaveMoneyRecharge]: SaveMoneyRechargeSub,
  },
  redPoints: [RPDailyFirstRechargeCtrl],
} satisfies FeatureViews;
