import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { DirectPurchaseProxy, type DirectPurchaseRef } from './DirectPurchaseProxy';

/** The first counts are still under way when the player enters. */
const pause = 1000;
const isFree = ({ productIds, cost, isAd }: DirectPurchaseRef) => !productIds && !cost && !isAd;

/** Packs that cost nothing. */
export class RPDirectPurchaseCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPDirectPurchaseCtrl';
  static readonly checks: Checks<RPDirectPurchaseCtrl> = {
    throttle: { news: [CmdCode.DirectPurchaseInfo, CmdCode.DirectPurchaseFree] },
  };

  readonly fnRP = new RPCheckFn(this, EFnId.DirectPurchase, check => {
    const { re } = DirectPurchaseProxy;
    for (const { activityId } of DActivityProxy.re.getActivityVOs(net.CmdEnumActivityType.DirectPurchase) ?? []) {
      const waits = re.getRefs(activityId).some(row => isFree(row) && re.getRemain(activityId, row) > 0);
      check.toggle(waits, RPPathMgr.p2(check.prePath, RPPathMgr.Other));
    }
  });

  override init() {
    clock.once(pause, this, this.throttle);
  }
}
