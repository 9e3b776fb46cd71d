/*
 * Draws one row of the savings jar as taken, ready or short, with a progress bar while it is
 * short. setData keeps the row and its activity for a later tap on the reward button, and reads
 * the record from the proxy.
 */
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { net } from '#protocol';
import { SaveMoneyRechargeProxy, type SaveMoneyRechargeRef } from '#shop/recharge/SaveMoneyRechargeProxy';
import { showRewards } from '../common/showRewards';
import { jumpToPay } from './tierCell';

/** What today adds to a row: something for the next one, as long as today does not count already. */
function progressOf({ days }: SaveMoneyRechargeRef, record: net.CmdSaveMoneyRechargeInfo): number {
  // With 3 days counted and none of them today, a chargeCount of 60 shows on the row for 4 days
  // and 0 on the others. Once today counts, each row gets 0.
  const { rechargeDays, chargeCount, lastRechargeTime } = record;
  // A time of 0 is not taken for a day.
  const isToday = lastRechargeTime > 0 && TimeUtil.isSameDay(lastRechargeTime);
  return days === rechargeDays + 1 && !isToday ? chargeCount : 0;
}

/** So many days with a purchase, and what the jar gives back for them. */
export class SaveMoneyRechargeItem extends mui.ui.activity.saveMoneyRecharge.item.SaveMoneyRechargeItemUI {
  private activityId = '';
  private row!: SaveMoneyRechargeRef;

  constructor() {
    super();
    this.btnReward.on('click', this.take, this);
    this.btnGo.on('click', jumpToPay);
  }

  setData(activityId: string, row: SaveMoneyRechargeRef) {
    this.activityId = activityId;
    this.row = row;
    // The sub fills the list only when the record is there.
    const record = SaveMoneyRechargeProxy.re.getInfoVO()!;
    const isTaken = record.rewardedIds.includes(row.refId);
    const isReady = !isTaken && record.rechargeDays >= row.days;
    const isShort = !isTaken && !isReady;
    showRewards(this.list, row.reward, isTaken ? 'taken' : 'plain');
    this.lbNum.text = StrUtil.format('{0}天', row.days);
    this.lbReward.visible = isTaken;
    this.btnReward.visible = isReady;
    RPMgr.setIcon(isReady, this.btnReward);
    // Taken, ready and short exclude one another, so a row shows its mark, its button or its
    // progress.
    this.btnGo.visible = this.pro.visible = this.lbVipNum.visible = isShort;
    const progress = progressOf(row, record);
    this.lbVipNum.text = StrUtil.format('{0}/{1}VIP经验', progress, row.amount);
    this.pro.value = progress / row.amount;
  }

  private take() {
    const { activityId, row } = this;
    void spend(this.btnReward, () => SaveMoneyRechargeProxy.re.sendSaveMoneyRechargeReward(activityId, row.refId));
  }
}
