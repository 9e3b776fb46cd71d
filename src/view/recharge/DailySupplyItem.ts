/*
 * Draws one box of the supply list as taken, due or still to come. State is read from the proxy on
 * each setData, so refilling the list is enough to bring a cell up to date.
 */
import type { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { DailySupplyProxy, type DailySupplyRewardRef } from '#shop/recharge/DailySupplyProxy';

/** What comes on one of the days. What is due shines, also before anything is paid. */
export class DailySupplyItem extends mui.ui.activity.dailySupply.item.DailySupplyItemUI {
  private light: Skeleton | null = null;

  setData({ refId, reward }: DailySupplyRewardRef) {
    const { re } = DailySupplyProxy;
    const isTaken = !!re.getDailySupply()?.days.includes(refId);
    // refId doubles as the number of the day: on day 3, boxes 1 to 3 are due unless taken, and box
    // 4 is not.
    const isDue = !isTaken && refId <= (re.getActivityVO()?.getStartOpenDay() ?? 0);
    this.labDay.text = StrUtil.format('第{0}天', refId);
    GoodsUtils.regVOCtrlScript(this.uiItem, ItemFactory.it.key2Item(reward), true, false);
    this.uiItem.firstSaoguang();
    this.boxSelect.visible = isTaken;
    this.boxAni.visible = isDue;
    // Added once per cell and then kept, as the visibility of boxAni turns it on and off.
    if (isDue) this.light ??= AniMgr.it.addSpine('spine/daySignin/ui_mrqd.sk', this.boxAni, 0, 0, 'DaySigninItem');
    if (isDue && this.light && !this.light.isPlaying) this.light.play(0);
  }
}
