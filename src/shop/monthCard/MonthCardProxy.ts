import { BaseProxy } from '#frame/BaseProxy';
import type { EMonthlyCardEffect } from '#frame/enums/client';
import { proxyOf } from '#mvc/instances';

/** Monthly cards. */
export class MonthCardProxy extends BaseProxy {
  static readonly NAME = 'MonthCardProxy';

  static get re(): MonthCardProxy {
    return proxyOf(this);
  }

  /** Ads can be offered a card instead, until the player has declined for good. */
  showBuyDialog = false;

  isEffectActive(_effect: EMonthlyCardEffect): boolean {
    return false;
  }

  clear() {}
}
