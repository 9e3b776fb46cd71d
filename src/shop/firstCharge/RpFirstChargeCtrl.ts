import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { FirstChargeProxy } from './FirstChargeProxy';

/** A day's gift waits. */
export class RpFirstChargeCtrl extends RPBaseCtrl {
  static readonly NAME = 'RpFirstChargeCtrl';
  static readonly checks: Checks<RpFirstChargeCtrl> = {
    throttle: { news: [CmdCode.RewardFirstCharge, CmdCode.RechargeFirstInfoBc, CmdCode.HourRefreshBc] },
  };

  readonly fn = new RPCheckFn(this, EFnId.FirstCharge, check => {
    check.toggle(FirstChargeProxy.re.getCurDayReward(), check.prePath);
  });
}
