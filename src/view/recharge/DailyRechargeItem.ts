/*
 * Draws one step of the day's payments: setData keeps the step and leaves the drawing to showTier,
 * and the buttons claim its gift or lead to payment.
 */
import { mui } from '#mui';
import { spend } from '#net/spend';
import { DailyRechargeProxy, type RechargeTier } from '#shop/recharge/DailyRechargeProxy';
import { jumpToPay, showTier, type TierCell } from './tierCell';

/** A step of the day. */
export class DailyRechargeItem extends mui.ui.activity.dailyRecharge.item.DailyRechargeItemUI implements TierCell {
  private tier!: RechargeTier;

  constructor() {
    super();
    this.btnReward.on('click', this.take, this);
    this.btnRecharge.on('click', jumpToPay);
  }

  setData(tier: RechargeTier) {
    this.tier = tier;
    // The record must exist by now; TierSub fills the list only after checking for it.
    showTier(this, tier, DailyRechargeProxy.re.getDailyRechargeVO()!);
  }

  private take() {
    const { re } = DailyRechargeProxy;
    const activity = re.getActivityDailyRechargeVO();
    // Looked up at the tap; without an activity nothing is sent.
    if (activity) void spend(this.btnReward, () => re.sendDailyRechargeReward(activity.activityId, this.tier.refId));
  }
}
