/*
 * Shows the rows of the savings jar, with the number of days paid so far and the amount a day
 * needs. onInitUI prepares the list and asks for the record, and the commands in reactions lead to
 * show, which fills list and labels. The cells read the same record from the proxy, so the list
 * must not be filled before it has come.
 */
import { StrUtil } from '#frame/util/StrUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { SaveMoneyRechargeProxy, type SaveMoneyRechargeRef } from '#shop/recharge/SaveMoneyRechargeProxy';
import { SaveMoneyRechargeItem } from './SaveMoneyRechargeItem';

/** The savings jar: something back for days on which one has paid. */
export class SaveMoneyRechargeSub extends SubMediator<mui.ui.activity.saveMoneyRecharge.SaveMoneyRechargeSubUI> {
  static readonly NAME = 'SaveMoneyRechargeSub';

  init() {
    this.viewComponent = new mui.ui.activity.saveMoneyRecharge.SaveMoneyRechargeSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.SaveMoneyRechargeInfo]: show,
      [CmdCode.SaveMoneyRechargeReward]: show,
      [CmdCode.SaveMoneyRechargeBc]: show,
    };
  }

  onInitUI() {
    const { re } = SaveMoneyRechargeProxy;
    const activity = re.getActivityVO();
    const { list, lbTime, lbDesc } = this.view;
    // Cleared before the activity is checked, so no text from the layout stays while the answer is
    // awaited.
    lbTime.text = lbDesc.text = '';
    this.view.visible = !!activity;
    if (!activity) return;
    list.itemRender = SaveMoneyRechargeItem;
    // The activity's id is handed to each cell, which needs it to claim.
    list.renderHandler = (cell: SaveMoneyRechargeItem) =>
      cell.setData(activity.activityId, cell.dataSource as SaveMoneyRechargeRef);
    void re.sendSaveMoneyRechargeInfo(activity.activityId);
  }

  private show() {
    const record = SaveMoneyRechargeProxy.re.getInfoVO();
    // Guards the cells too, as their setData relies on the record being there.
    if (!record) return;
    const { rewardedIds, rechargeDays, chargeCount } = record;
    const orderOf = ({ refId, days, amount }: SaveMoneyRechargeRef) =>
      rewardedIds.includes(refId) ? 2 : rechargeDays >= days && chargeCount >= amount ? 0 : 1;
    const rows = SaveMoneyRechargeProxy.re.getRefs().sort((one, other) => orderOf(one) - orderOf(other));
    const { list, lbTime, lbDesc } = this.view;
    list.array = rows;
    lbTime.text = StrUtil.format('已经连续充值:{0}天', rechargeDays);
    lbDesc.text = StrUtil.format('每日充值获取{0}VIP经验及其以上，即可领取超值奖励哦！', rows[0]?.amount ?? 0);
  }
}
