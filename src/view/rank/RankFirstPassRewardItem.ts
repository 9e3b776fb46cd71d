import { EQuality } from '#frame/enums/shared';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RankProxy } from '#social/rank/RankProxy';
import type { RankFirstPassRef } from '#social/rank/rankRefs';

/** Something that all get when the first has reached it. */
export class RankFirstPassRewardItem extends mui.ui.rank.item.RankFirstPassRewardItemUI {
  private ref: RankFirstPassRef | null = null;
  private canTake = false;

  constructor() {
    super();
    this.goods.on('click', () => this.onGoods());
  }

  setData(ref: RankFirstPassRef) {
    const { goods, lblDesc, lblName, lblVirtual, uiHead, imgReward, imgMask, imgLock } = this;
    const first = RankProxy.re.getFirstPass(ref.rankType, ref.refId);
    const isPassed = !!first && first.playerId > 0;
    const isTaken = RankProxy.re.isRewardId(ref.rankType, ref.refId);
    this.ref = ref;
    this.canTake = RankProxy.re.isFirstPassDue(ref.rankType, ref.refId);
    GoodsUtils.regVOCtrlScript(goods, ItemFactory.it.key2Item(ref.reward), false, false);
    goods.showLock1(!isPassed);
    goods.setQualityAni(this.canTake ? EQuality.Color : EQuality.White);
    lblDesc.text = ref.desc;
    lblName.text = first?.playerName ?? '';
    lblName.visible = uiHead.visible = isPassed;
    if (isPassed) uiHead.setPersonality(first.cmdPersonalityVO);
    lblVirtual.visible = imgMask.visible = imgLock.visible = !isPassed;
    imgReward.visible = isPassed && isTaken;
    RPMgr.setIcon(this.canTake, goods);
  }

  private onGoods() {
    const { ref, canTake } = this;
    if (!ref) return;
    if (canTake) void spend('first passes', () => RankProxy.re.sendRankFirstPassReward(ref.rankType));
    else showGoodsTip(ItemFactory.it.key2Item(ref.reward));
  }
}
