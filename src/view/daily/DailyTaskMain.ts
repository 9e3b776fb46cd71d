import { EItemRefId } from '#frame/enums/EItemRefId';
import { mui } from '#mui';
import { net } from '#protocol';
import { TaskPage } from './TaskPage';

/** The day's tasks. */
export class DailyTaskMain extends TaskPage<mui.ui.daily.DailyTaskMainUI> {
  static readonly NAME = 'DailyActiveMediator';
  protected readonly kind = net.CmdTaskType.Daily;
  protected readonly points = EItemRefId.DailyActive;

  init() {
    this.viewComponent = new mui.ui.daily.DailyTaskMainUI();
  }
}
