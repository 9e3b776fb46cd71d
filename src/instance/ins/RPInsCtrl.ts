/*
 * Lights the red point on the entrance button of the instances when at least one offered instance
 * can be entered. The check combines the instance table, the open functions, the held items and
 * the opening days; the controller ties it to four kinds of tickets.
 */
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { isHeld } from '#items/item/isHeld';
import { FnMgr } from '#player/fn/FnMgr';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { InsProxy } from './InsProxy';
import { InsRefMgr } from './InsRefMgr';

/** One of today's instances can be entered. */
class Entrance extends RPBaseFn {
  protected onCheck(): boolean {
    const canEnter = InsRefMgr.it
      .getInsTypes()
      .some(
        ({ fnId, cost, openConfig }) =>
          (!fnId || FnMgr.it.isOpen(fnId)) && (!cost || isHeld(cost)) && InsProxy.re.insOpen(openConfig),
      );
    this.toggle(canEnter, RPPathMgr.p2(RPPathMgr.prePath(EFnId.Ins), RPPathMgr.ComBtn));
    return true;
  }
}

/** The red point of the daily instances. */
export class RPInsCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPInsCtrl';
  static readonly checks: Checks<RPInsCtrl> = {
    throttle: { items: [EItemRefId.HJCTicket, EItemRefId.KCTicket, EItemRefId.YSTicket, EItemRefId.EXPTicket] },
  };
  readonly rpFn = new Entrance(this, EFnId.Ins);
}
