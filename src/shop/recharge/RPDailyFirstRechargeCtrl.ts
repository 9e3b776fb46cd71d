import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { DailyFirstRechargeProxy } from './DailyFirstRechargeProxy';

/** The day's gift is earned, and waits. */
export class RPDailyFirstRechargeCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPDailyFirstRechargeCtrl';
  static readonly checks: Checks<RPDailyFirstRechargeCtrl> = {
    throttle: {
      news: [
        CmdCode.DailyFirstRechargeActivityInfo,
        CmdCode.DailyFirstRechargeActivityReward,
        CmdCode.DailyFirstRechargeActivityInfoBc,
      ],
    },
  };

  readonly fnRP = new RPCheckFn(this, EFnId.DailyFirstRecharge, check => {
    const { re } = DailyFirstRechargeProxy;
    const info = re.getActivityInfo();
    if (!info || !re.getActivityVO()?.noClose || !re.getDayRef()) return;
    check.toggle(re.isEarned() && !info.isReward, RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });
}
