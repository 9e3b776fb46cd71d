import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { DaySignInProxy } from './DaySignInProxy';

/** What waits on the pages of the daily offers. So far that is the sign-in; each page brings its own check. */
export class RPActivityCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPActivityCtrl';
  static readonly checks: Checks<RPActivityCtrl> = {
    throttleDaySignin: { news: [CmdCode.DaySignInInfo, CmdCode.DaySignInReward, CmdCode.DaySignInBc] },
    throttleMonthCard: { news: [NotifyName.MonthCardUpdate, CmdCode.MonthlyCardInfo] },
    throttleDailyRecharge: { news: [CmdCode.DailyRechargeInfo, CmdCode.DailyRechargeReward, CmdCode.DailyRechargeBc] },
    throttleAccRecharge: { news: [CmdCode.AccRechargeReward, CmdCode.AccRechargeInfo, CmdCode.AccRechargeBc] },
    throttleSignInRecharge: {
      news: [
        CmdCode.SignInCountReward,
        CmdCode.SignInRechargeReward,
        CmdCode.SignInRechargeBc,
        CmdCode.SignInRechargeInfo,
      ],
    },
    throttleDailySupplyRecharge: {
      news: [CmdCode.DailySupplyInfo, CmdCode.DailySupplySign, CmdCode.DailySupplyChargeBc],
    },
    throttleSaveMoneyRecharge: {
      news: [CmdCode.SaveMoneyRechargeInfo, CmdCode.SaveMoneyRechargeReward, CmdCode.SaveMoneyRechargeBc],
    },
  };

  private readonly rpDaySigninFn = new RPCheckFn(this, EFnId.DaySignin, check => {
    const waits = !!DaySignInProxy.re.getDaySignlnVO()?.isWaiting;
    check.toggle(waits, RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });

  override init() {
    void DaySignInProxy.re.sendSkillInfo().then(() => this.throttleDaySignin());
  }

  throttleDaySignin() {
    this.rpDaySigninFn.throttle();
  }

  throttleMonthCard() {}
  throttleDailyRecharge() {}
  throttleAccRecharge() {}
  throttleSignInRecharge() {}
  throttleDailySupplyRecharge() {}
  throttleSaveMoneyRecharge() {}
}
