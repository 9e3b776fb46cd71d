import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { DailyRechargeProxy } from '#shop/recharge/DailyRechargeProxy';
import { longTimeLeft } from '../common/countDown';
import { AccRechargeItem } from './AccRechargeItem';
import { TierSub } from './TierSub';

/** What is paid as long as the activity runs. */
export class AccRechargeSub extends TierSub<mui.ui.activity.accRecharge.AccRechargeSubUI> {
  static readonly NAME = 'AccRechargeSub';
  protected readonly cellClass = AccRechargeItem;
  protected readonly timeLeft = { text: '剩余时间:{0}', format: longTimeLeft };

  init() {
    this.viewComponent = new mui.ui.activity.accRecharge.AccRechargeSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [CmdCode.AccRechargeInfo]: show, [CmdCode.AccRechargeReward]: show, [CmdCode.AccRechargeBc]: show };
  }

  protected get activity() {
    return DailyRechargeProxy.re.getActivityAccRechargeVO();
  }

  protected get record() {
    return DailyRechargeProxy.re.getAccRechargeVO();
  }

  protected get tiers() {
    return DailyRechargeProxy.re.getAllTiers();
  }

  protected ask(activityId: string) {
    return DailyRechargeProxy.re.sendAccRechargeInfo(activityId);
  }
}
