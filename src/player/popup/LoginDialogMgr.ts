import type { ActivityQuickOpen } from '#activity/delivery/ActivityQuickOpen';
import { ActivityRefMgr } from '#activity/delivery/ActivityRefMgr';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { single } from '#mvc/instances';
import { FnMgr } from '../fn/FnMgr';

/** The kind of `ActivityQuickOpen` that reminds by a dialog. */
const reminders = 2;

/** Reminds of the week's events: of those that are on at once, of later ones when they begin. */
export class LoginDialogMgr {
  /** Rows of `ActivityQuickOpen`. */
  private current: number[] = [];

  static get it(): LoginDialogMgr {
    return single(LoginDialogMgr);
  }

  /** Each time the main screen has been entered. */
  launch() {
    this.clear();
    const now = TimeUtil.serverTime;
    const { serverZoneDate } = TimeUtil; // events begin by the server's clock, wherever the player is
    const today = serverZoneDate.day || 7;
    const dayStart = serverZoneDate.at(0);
    for (const { refId, week, starTime, endTime } of ActivityRefMgr.it.getActivityQuickOpenRefsByType(reminders)) {
      if (week < today) continue;
      const start = dayStart + starTime * TimeUtil.oneSecondMs;
      const end = dayStart + endTime * TimeUtil.oneSecondMs;
      if (week === today && now >= start && now <= end) this.current.push(refId);
      else {
        const later = start + (week - today) * TimeUtil.oneDayMs;
        ExpireTimerProxy.re.add(later, { name: NotifyName.LoginDialogShow, body: refId, type: String(refId) });
      }
    }
    this.update();
  }

  update() {
    for (const refId of this.current)
      if (this.isForPlayer(refId)) AppFacade.it.eventAll(NotifyName.LoginDialogShow, refId);
  }

  isForPlayer(refId: number): boolean {
    const ref = ActivityRefMgr.it.getActivityQuickOpenRef(refId);
    return !!ref && FnMgr.it.isOpen(ref.fnId) && this.isOn(ref);
  }

  /** A device that has slept hears late of what it waited for: by then it may be over. */
  private isOn({ week, starTime, endTime }: ActivityQuickOpen): boolean {
    const { serverTime, serverZoneDate, oneSecondMs } = TimeUtil;
    const second = (serverTime - serverZoneDate.at(0)) / oneSecondMs;
    return week === (serverZoneDate.day || 7) && second > starTime - 1 && second <= endTime;
  }

  clear() {
    this.current = [];
  }
}
