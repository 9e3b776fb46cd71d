import { clock } from '#engine/clock';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { mui } from '#mui';
import { net } from '#protocol';
import { TaskPage } from './TaskPage';

/** The week's tasks, and how long they still last. */
export class WeekMediator extends TaskPage<mui.ui.daily.WeekTaskUI> {
  static readonly NAME = 'WeekMediator';
  protected readonly kind = net.CmdTaskType.Weekly;
  protected readonly points = EItemRefId.WeekActive;

  init() {
    this.viewComponent = new mui.ui.daily.WeekTaskUI();
  }

  override onInitUI() {
    super.onInitUI();
    this.showTime();
    clock.loop(1000, this, this.showTime);
  }

  /** On Monday it goes on with the next week. */
  private showTime() {
    const now = TimeUtil.serverTime;
    this.view.lblTime.text = StrUtil.format('{0}重置', TimeUtil.leftTime(TimeUtil.serverTimeMonday(now, true) - now));
  }
}
