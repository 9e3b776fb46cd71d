import { EFnId } from '#frame/enums/EFnId';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';

/** Calls until the player has looked in, each day. */
export class RPEggMachineCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPEggMachineCtrl';
  static readonly checks: Checks<RPEggMachineCtrl> = {
    throttle: { news: [CmdCode.EggMachineInfo, CmdCode.HourRefreshBc], keys: [CommonName.EggMachine] },
  };

  readonly fnRP = new RPCheckFn(this, EFnId.EggMachine, check =>
    check.toggle(CommonProxy.re.isSameDayFirst(CommonName.EggMachine), RPPathMgr.p2(check.prePath, RPPathMgr.Other)),
  );
}
