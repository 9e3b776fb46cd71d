import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { FireworksProxy } from './FireworksProxy';

/** The first info is still under way when the player enters. */
const pause = 1000;

/** Calls until the player has looked in, each day, and as long as a firework costs nothing. */
export class RPFireworksCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPFireworksCtrl';
  static readonly checks: Checks<RPFireworksCtrl> = {
    throttle: {
      news: [CmdCode.FireworksInfo, CmdCode.FireworksBuy, CmdCode.HourRefreshBc],
      keys: [CommonName.Fireworks],
    },
  };

  readonly fnRP = new RPCheckFn(this, EFnId.Fireworks, check => {
    const isNew = CommonProxy.re.isSameDayFirst(CommonName.Fireworks);
    check.toggle(isNew, RPPathMgr.p2(check.prePath, RPPathMgr.Other));
    check.toggle(FireworksProxy.re.isFree, RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });

  override init() {
    clock.once(pause, this, this.throttle);
  }
}
