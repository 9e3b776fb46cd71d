import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { ItemProxy } from '#items/item/ItemProxy';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';

/** What a draw costs. */
const price = 100;

/** The purse holds a draw. */
export class RPLotteryCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPLotteryCtrl';
  static readonly checks: Checks<RPLotteryCtrl> = {
    throttle: { items: [EItemRefId.E102] },
  };

  readonly rpFn = new RPCheckFn(this, EFnId.Recruit, check => {
    check.toggle(ItemProxy.re.getCount(EItemRefId.E102) >= price, RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });
}
