import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { ItemProxy } from '#items/item/ItemProxy';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';

/** What a draw costs. */
const price = 100;

/** The purse holds a draw. */
export class RPLotteryCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPLotteryCtrl';

  readonly rpFn = new RPCheckFn(this, EFnId.Recruit, check => {
    check.toggle(ItemProxy.re.getCount(EItemRefId.E102) >= price, RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });
}
