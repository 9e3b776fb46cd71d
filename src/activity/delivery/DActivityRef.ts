const names = [
  'zhanLingConfigRef',
  'zhanLingRef',
  'dailyRechargeConfigRef',
  'dailyRechargeGiftRef',
  'dailyRechargeRewardRef',
  'dailyRechargeContinueRef',
  'luckyTurnConfigRef',
  'luckyTurnLotteryRef',
  'luckyTurnProcessRewardRef',
  'dailySupplyConfigRef',
  'dailySupplyRewardRef',
  'signInRechargeCountRef',
  'signInRechargeRef',
  'busterRankConfigRef',
  'busterRankRewardRef',
  'collectWordConfigRef',
  'collectWordRewardRef',
  'auction',
  'directPurchaseActivityDisRef',
  'directPurchaseRef',
  'levelRewardRef',
  'eggMachineConfigRef',
  'eggMachineRewardRef',
  'fireworksCelebrationRef',
  'fireworksCelebrationRewardRef',
  'dailyFirstRechargeRef',
  'dailyFirstRechargeConfigRef',
  'moduleActivityConfigRef',
  'moduleActivityRef',
  'moduleActivityRewardRef',
  'moduleConfigRef',
  'moduleSignRef',
  'moduleConsumeRankConfigRef',
  'moduleConsumeRankRewardRef',
  'moduleConsumeRankShopItemRef',
  'moduleConsumeRankTaskRef',
  'moduleWishConfigRef',
  'moduleWishCostRef',
  'moduleRewardShowRef',
  'commonNormalRewardRef',
  'commonBigRewardRef',
  'moduleWishProcessRewardRef',
  'saveMoneyRechargeRef',
] as const;

type Known = (typeof names)[number];

/** Some are known to their proxies alone. */
export type ActivityTable = Known | 'marketRef' | 'selectShopRef' | 'selectShopItemRef' | 'question';

/** Tables that an activity may bring along, as its record names them. */
export const DActivityRef = Object.fromEntries(names.map(name => [name, `${name}.json`])) as {
  readonly [N in Known]: `${N}.json`;
};
