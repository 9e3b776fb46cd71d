import { EFnId } from '#frame/enums/EFnId';
import { single } from '#mvc/instances';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPCtrlCollectVO } from '#player/redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { DaySignInProxy } from './DaySignInProxy';

/** What waits on the pages of the daily offers. So far that is the sign-in; each page brings its own check. */
export class RPActivityCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPActivityCtrl';

  private readonly rpDaySigninFn = new RPCheckFn(this, EFnId.DaySignin, check => {
    const waits = !!DaySignInProxy.re.getDaySignlnVO()?.isWaiting;
    check.toggle(waits, RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });

  static get it(): RPActivityCtrl {
    return single(RPActivityCtrl);
  }

  override init() {
    void DaySignInProxy.re.sendSkillInfo().then(() => this.throttleDaySignin());
  }

  override collect(): RPCtrlCollectVO {
    const wiring = new RPCtrlCollectVO(true);
    wiring.uiFnOpen![EFnId.DaySignin] = () => this.throttleDaySignin();
    return wiring;
  }

  throttle() {
    for (const each of this.checkers) each.throttle();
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
