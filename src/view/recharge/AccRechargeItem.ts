import { mui } from '#mui';
import { spend } from '#net/spend';
import { DailyRechargeProxy, type RechargeTier } from '#shop/recharge/DailyRechargeProxy';
import { jumpToPay, showTier, type TierCell } from './tierCell';

/** A step of the whole activity. */
export class AccRechargeItem extends mui.ui.activity.accRecharge.item.AccRechargeItemUI implements TierCell {
  private tier!: RechargeTier;

  constructor() {
    super();
    this.btnReward.on('click', this.take, this);
    this.btnRecharge.on('click', jumpToPay);
  }

  setData(tier: RechargeTier) {
    this.tier = tier;
    showTier(this, tier, DailyRechargeProxy.re.getAccRechargeVO()!);
  }

  private take() {
    const { re } = DailyRechargeProxy;
    const activity = re.getActivityAccRechargeVO();
    if (activity) void spend(this.btnReward, () => re.sendAccRechargeReward(activity.activityId, this.tier.refId));
  }
}
