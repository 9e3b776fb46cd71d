/*
 * Ties the step list of TierSub to the payments of the current day. It supplies the cell class,
 * the time format and the proxy's data, while TierSub wires the list, sorts the steps and draws
 * them. The commands in reactions lead back to the inherited show.
 */
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { DailyRechargeProxy } from '#shop/recharge/DailyRechargeProxy';
import { longTimeLeft } from '../common/countDown';
import { DailyRechargeItem } from './DailyRechargeItem';
import { TierSub } from './TierSub';

/** What is paid today. */
export class DailyRechargeSub extends TierSub<mui.ui.activity.dailyRecharge.DailyRechargeSubUI> {
  static readonly NAME = 'DailyRechargeSub';
  protected readonly cellClass = DailyRechargeItem;
  protected readonly timeLeft = { format: longTimeLeft };

  init() {
    this.viewComponent = new mui.ui.activity.dailyRecharge.DailyRechargeSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [CmdCode.DailyRechargeInfo]: show, [CmdCode.DailyRechargeReward]: show, [CmdCode.DailyRechargeBc]: show };
  }

  /**
   * A getter, like the two below, so that each redraw reads what the proxy holds at that moment.
   */
  protected get activity() {
    return DailyRechargeProxy.re.getActivityDailyRechargeVO();
  }

  protected get record() {
    return DailyRechargeProxy.re.getDailyRechargeVO();
  }

  protected get tiers() {
    return DailyRechargeProxy.re.getTodaysTiers();
  }

  protected ask(activityId: string) {
    return DailyRechargeProxy.re.sendDailyRechargeInfo(activityId);
  }
}
