import { mui } from '#mui';
import { FirstChargeProxy } from '#shop/firstCharge/FirstChargeProxy';
import type { FirstChargeDailyRef } from '#shop/firstCharge/FirstChargeRefMgr';
import { fitRow } from '../common/fitRow';
import { showRewards } from '../common/showRewards';

/** What one of the days brings. */
export class FirstChargeItem extends mui.ui.firstCharge.item.FirstChargeItemUI {
  setData({ refId, day, mainReward, reward, name, notRewardTips }: FirstChargeDailyRef) {
    const { re } = FirstChargeProxy;
    const isTaken = re.haChargeReward(refId, day);
    const isReady = !isTaken && re.getCurDayReward(day);
    const goods = [mainReward, reward].filter(Boolean).join('#');
    showRewards(this.listItem, goods, isTaken ? 'taken' : isReady ? 'ready' : 'plain', !isTaken && !isReady);
    fitRow(this.listItem, 2);
    this.lbDay.text = re.isPaid(refId) ? notRewardTips : name;
  }
}
