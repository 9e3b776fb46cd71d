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

/**
 * Every table that activities bring along, with the type of its rows. Whoever reads one adds it in his own folder, with
 * `declare module '#activity/delivery/DActivityRef' { interface ActivityTables { levelRewardRef: LevelRewardRef } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled from outside
export interface ActivityTables {}

export type ActivityTable = keyof ActivityTables & string;

/** Tables that an activity may bring along, as its record names them. */
export const DActivityRef = Object.fromEntries(names.map(name => [name, `${name}.json`])) as {
  readonly [N in (typeof names)[number]]: `${N}.json`;
};
