/*
 * Draws one gift for paying several days in a row and lets the whole cell claim it. What is taken
 * or reached is worked out by two getters from the proxy, used both for drawing and at the tap, so
 * a tap goes by the current record.
 */
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { type SignInRechargeCountRef, SignProxy } from '#shop/recharge/SignProxy';
import { showRewards } from '../common/showRewards';
import type { GoodsGrid } from '../goods/GoodsGrid';

/**
 * Keyed by the row's number of days; a row for another number, such as 7, gets an empty skin.
 */
const badges: Record<number, string> = {
  1: 'ui/signln/lxcz_04_01.png',
  3: 'ui/signln/lxcz_04_02.png',
  5: 'ui/signln/lxcz_04_03.png',
};

/** A gift for so many days in a row. The whole lantern takes it. */
export class SignInItem extends mui.ui.activity.signIn.item.SignInItemUI {
  private row!: SignInRechargeCountRef;

  constructor() {
    super();
    this.on('click', this.take, this);
  }

  private get isTaken(): boolean {
    return !!SignProxy.re.getSignVO()?.rewardedCountIds.includes(this.row.refId);
  }

  private get isReached(): boolean {
    return (SignProxy.re.getSignVO()?.continuityDays ?? 0) >= this.row.days;
  }

  setData(row: SignInRechargeCountRef) {
    // Must come first, as both getters below read this.row.
    this.row = row;
    const { isTaken, isReached } = this;
    const isReady = isReached && !isTaken;
    this.imgDay.skin = badges[row.days] ?? '';
    this.imgBg.skin = `single/activity/lxcz_03_0${isReached ? 2 : 1}.png`;
    this.imgMb.visible = this.box.disabled = isTaken;
    showRewards(this.listItem, row.reward, isTaken ? 'taken' : 'plain', true);
    // A tap on what can be taken takes it; else it tells what it is.
    for (const cell of this.listItem.cells as GoodsGrid[]) cell.mouseEnabled = !isReady;
    RPMgr.setIcon(isReady, this);
  }

  private take() {
    const { row, isTaken, isReached } = this;
    const activity = SignProxy.re.getActivityVO();
    // Taken gifts are passed over in silence; only a gift not yet reached brings a tip.
    if (isTaken || !activity) return;
    if (!isReached) UIUtil.showTips(StrUtil.format('连续充值{0}天可领奖', row.days));
    else {
      const type = net.CmdEnumActivityType.SignInRecharge;
      void spend(this, () => SignProxy.re.sendSignInCountReward(row.refId, type, activity.activityId));
    }
  }
}
