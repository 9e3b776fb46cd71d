import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { ItemProxy } from '../item/ItemProxy';

/** Where the bag's first tab shines. */
export const usableThings = () => RPPathMgr.p2(RPPathMgr.prePath(EFnId.Bag), 'tab0');

/** Something in the bag can be used, and the player has not looked into it since he came. */
class UsableThings extends RPBaseFn {
  protected onCheck(): boolean {
    let isFound = false;
    if (!ItemProxy.re.openBagMain)
      ItemProxy.re.eachItems(item => {
        isFound = UIUtil.itemBaseType.includes(item.type) && item.useRp();
        return !isFound;
      });
    this.toggle(isFound, usableThings());
    return true;
  }
}

/** Red points of the bag. */
export class RPItemCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPItemCtrl';
  static readonly checks: Checks<RPItemCtrl> = {
    throttle: { news: [NotifyName.BagMainClose], kinds: [net.CmdItemType.item, net.CmdItemType.safetyGift] },
  };
  readonly itemFn = new UsableThings(this, EFnId.Bag);
}
