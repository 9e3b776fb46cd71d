import { EFnId } from '#frame/enums/EFnId';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { DaySignInProxy } from './DaySignInProxy';

/** What waits on the pages of the daily offers. So far that is the sign-in; each page brings its own check. */
export class RPActivityCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPActivityCtrl';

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
