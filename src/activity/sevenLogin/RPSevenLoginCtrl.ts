import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { SevenLoginProxy } from './SevenLoginProxy';
import { SevenLoginRefMgr } from './SevenLoginRefMgr';

/** A point for each of the seven days whose gift waits. */
export class RPSevenLoginCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPSevenLoginCtrl';
  static readonly checks: Checks<RPSevenLoginCtrl> = {
    throttle: { news: [CmdCode.SevenLoginInfo, CmdCode.SevenLoginReward] },
  };

  readonly rpFn = new RPCheckFn(this, EFnId.SevenLogin, check => {
    for (const { refId } of SevenLoginRefMgr.it.getSevenLoginRefs())
      check.toggle(SevenLoginProxy.re.getCanReceive(refId), RPPathMgr.p2(check.prePath, refId));
  });
}
