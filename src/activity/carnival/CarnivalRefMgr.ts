import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { CarnivalActiveRef, CarnivalShopRef } from './carnivalRefs';

/** What the carnival sells day by day, and its chests. */
export class CarnivalRefMgr {
  private readonly shop = RefLoader.it.gainDictArr('CarnivalShopRef', '${ days }');
  readonly carnivalActiveRef = RefLoader.it.gainDict('CarnivalActiveRef');

  static get it(): CarnivalRefMgr {
    return single(CarnivalRefMgr);
  }

  getCarnivalShopRefArray(day: number): CarnivalShopRef[] {
    return this.shop.get(day) ?? [];
  }

  getCarnivalShopRefs(): CarnivalShopRef[] {
    return this.shop.values.flat();
  }

  /** The carnival has no stall of its own for money: bundles stand among the day's goods. */
  getCarnivalBuyRefArray(_day: number): CarnivalShopRef[] {
    return [];
  }

  getCarnivalBuyRefs(): CarnivalShopRef[] {
    return [];
  }

  getCarnivalActiveRefs(): CarnivalActiveRef[] {
    return this.carnivalActiveRef.values;
  }
}
