import type { LuckyTurnProcessRewardRef } from '#activity/luckyTurn/luckyTurnRefs';
import { StrUtil } from '#frame/util/StrUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';

/** A gift on the bar of turns. A tap fetches one that is reached, and tells of all others what they are. */
export class LuckyTurnProgPoint extends mui.ui.luckyTurn.LuckyTurnProgPointUI {
  private isReady = false;
  private reward = '';
  private take: () => Promise<unknown> = async () => {};

  constructor() {
    super();
    this.on('click', this.onTap, this);
  }

  update(
    { needCount, reward }: Pick<LuckyTurnProcessRewardRef, 'needCount' | 'reward'>,
    count: number,
    isTaken: boolean,
    take: () => Promise<unknown>,
  ) {
    this.take = take;
    this.reward = reward;
    this.isReady = !isTaken && count >= needCount;
    this.lblTimer.text = StrUtil.format('{0}次', needCount);
    this.imgFinish.visible = isTaken;
    this.imgSelect.visible = this.isReady;
    this.goods.gray = isTaken;
    RPMgr.setIcon(this.isReady, this);
    GoodsUtils.regVOCtrlScript(this.goods, ItemFactory.it.key2Item(reward));
  }

  private onTap() {
    if (this.isReady) void spend(this, this.take);
    else showGoodsTip(ItemFactory.it.key2Item(this.reward));
  }
}
