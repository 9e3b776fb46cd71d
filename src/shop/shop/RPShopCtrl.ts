import { EFnId } from '#frame/enums/EFnId';
import { OneGiftType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { OneYuanProxy } from '../oneYuan/OneYuanProxy';
import { OneYuanrRefMgr } from '../oneYuan/OneYuanrRefMgr';
import { EShopId } from './EShop';
import { ShopProxy } from './ShopProxy';
import { ShopRefMgr } from './ShopRefMgr';

/** Small packs that cost nothing now. Yesterday's may be gone. */
class FreePacks extends RPBaseFn {
  protected onCheck(): boolean {
    const packs = OneYuanrRefMgr.it;
    for (const row of packs.getAllOfType(OneGiftType.Normal)) {
      const isLit = packs.isOfToday(row) && OneYuanProxy.re.getRemain(row.refId) > 0 && OneYuanProxy.re.isFree(row);
      this.toggle(isLit, RPPathMgr.p2(this.prePath, row.refId));
    }
    return true;
  }
}

/** Presents of the gift shops. */
class Presents extends RPBaseFn {
  protected onCheck(): boolean {
    for (const shopId of [EShopId.Week, EShopId.Monthly, EShopId.Lifetime])
      for (const { refId, purchaseTimes } of ShopProxy.re.getItemsByShopId(shopId)?.item ?? []) {
        const row = ShopRefMgr.it.getItemRef(refId);
        if (!row) continue;
        const isLit = !row.price && row.productId <= 0 && row.amount - purchaseTimes > 0;
        this.toggle(isLit, RPPathMgr.p3(this.prePath, `tab${row.shopId}`, row.id));
      }
    return true;
  }
}

/** Red points of the shop: what is free. */
export class RPShopCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPShopCtrl';
  static readonly checks: Checks<RPShopCtrl> = {
    throttleDailyShop: { news: [CmdCode.OneYuanGifts, CmdCode.OneYuanGiftReward] },
    throttleGiftShop: { news: [CmdCode.ShopPurchaseItem, CmdCode.ShopInfo] },
  };
  private readonly rpDailyShopFn = new FreePacks(this, EFnId.DailyShop);
  private readonly rpGiftShopFn = new Presents(this, EFnId.Gift);

  throttleDailyShop() {
    this.rpDailyShopFn.throttle();
  }

  throttleGiftShop() {
    this.rpGiftShopFn.throttle();
  }
}
