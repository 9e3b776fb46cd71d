import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { DActivityProxy } from './DActivityProxy';

export const deliveryFeature: Feature = {
  proxies: [DActivityProxy],
  openRules: [
    [
      fnId => DActivityProxy.re.fnIsOpen(fnId),
      EFnId.DailySupply,
      EFnId.DailyRecharge,
      EFnId.AccRecharge,
      EFnId.SignIn,
      EFnId.LuckyTurn,
      EFnId.Auction,
      EFnId.DirectPurchase,
      EFnId.LevelReward,
      EFnId.EggMachine,
      EFnId.Fireworks,
      EFnId.DailyFirstRecharge,
      EFnId.SaveMoneyRecharge,
    ],
  ],
};
