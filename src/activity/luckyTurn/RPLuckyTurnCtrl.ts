import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { LuckyTurnProxy } from './LuckyTurnProxy';

/** The first info is still under way when the player enters. */
const pause = 1000;

/** The day's free turn waits. */
export class RPLuckyTurnCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPLuckyTurnCtrl';
  static readonly checks: Checks<RPLuckyTurnCtrl> = {
    throttle: { news: [CmdCode.LuckyTurnInfo, CmdCode.LuckyTurnDigs] },
  };

  readonly fnRP = new RPCheckFn(this, EFnId.LuckyTurn, check => {
    const isOn = !!DActivityProxy.re.getFirstActivityVO(net.CmdEnumActivityType.LuckyTurn);
    const isFree = (LuckyTurnProxy.re.getInfo()?.dailyFreeCount ?? 0) <= 0;
    check.toggle(isOn && isFree, RPPathMgr.p2(check.prePath, RPPathMgr.Other));
  });

  override init() {
    clock.once(pause, this, this.throttle);
  }
}
