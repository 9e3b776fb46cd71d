import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { net } from '#protocol';
import { DailyFirstRechargeProxy } from './DailyFirstRechargeProxy';
import { DailyRechargeProxy } from './DailyRechargeProxy';
import { DailySupplyProxy } from './DailySupplyProxy';
import { SaveMoneyRechargeProxy } from './SaveMoneyRechargeProxy';
import { SignProxy } from './SignProxy';

const { DailyRecharge, AccRecharge, DailySupply, SignInRecharge, dailyFirstRecharge, SaveMoneyRecharge } =
  net.CmdEnumActivityType;

export const rechargeFeature: Feature = {
  proxies: [DailyRechargeProxy, SaveMoneyRechargeProxy, SignProxy, DailySupplyProxy, DailyFirstRechargeProxy],
  activities: {
    [DailyRecharge]: EFnId.DailyRecharge,
    [AccRecharge]: EFnId.AccRecharge,
    [DailySupply]: EFnId.DailySupply,
    [SignInRecharge]: EFnId.SignIn,
    [dailyFirstRecharge]: EFnId.DailyFirstRecharge,
    [SaveMoneyRecharge]: EFnId.SaveMoneyRecharge,
  },
  views: async () => (await import('#view/recharge/views')).default,
};
