import { DaySignInProxy } from '#activity/daySignIn/DaySignInProxy';
import type { DaySignInRef } from '#activity/daySignIn/DaySignInRefMgr';
import type { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';

/** A day of the round: signed, to be signed today, or still to come. */
export class DaySigninItem extends mui.ui.activity.daySignin.item.DaySigninItemUI {
  private light: Skeleton | null = null;

  setData({ day, reward }: DaySignInRef) {
    this.labDay.text = StrUtil.format('第{0}天', day);
    GoodsUtils.regVOCtrlScript(this.uiItem, ItemFactory.it.key2Items(reward)[0] ?? null, true, false);
    const record = DaySignInProxy.re.getDaySignlnVO();
    const signed = !!record?.days.includes(day);
    const today = record?.days.length ?? 0;
    const isAgain = signed && day === today && record?.signCount === 1;
    const isNext = !signed && day === today + 1 && !record?.isZq();
    this.imgMsk.visible = signed;
    this.imgAgain.visible = isAgain;
    this.imgSelect.visible = signed && !isAgain;
    this.boxAni.visible = isNext;
    if (isNext) this.light ??= AniMgr.it.addSpine('spine/daySignin/ui_mrqd.sk', this.boxAni, 0, 0, 'DaySigninItem');
    if (isNext && this.light && !this.light.isPlaying) this.light.play(0);
  }
}
