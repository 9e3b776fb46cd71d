import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import type { WorldBossRewardRef } from '#pvp/worldBoss/WorldBossRefMgr';
import { goodsOf } from '../../common/goodsOf';
import { showRewards } from '../../common/showRewards';

/** Pixels that one more line of goods takes, and the least that a card holds. */
const [line, leastLines, columns] = [100, 1, 5];

/** What a place on the board brings. */
export class WbPrizeItem extends mui.ui.worldBoss.WbPrizeItemUI {
  constructor({ min, max, dropReward }: WorldBossRewardRef) {
    super();
    const hasMedal = min >= 1 && min <= 3;
    this.img.skin = `single/worldBoss/sjboss_07_0${hasMedal ? min : 4}.png`;
    this.imgRank.visible = hasMedal;
    if (hasMedal) this.imgRank.skin = `single/worldBoss/sjboss_06_0${min}.png`;
    this.lblRank.visible = !hasMedal;
    this.lblRank.text = min === -1 || max === -1 ? '其他' : StrUtil.format('第{0}-{1}名', min, max);
    const more = Math.ceil(goodsOf(dropReward).length / columns) - leastLines;
    if (more > 0) {
      this.height += more * line;
      this.list.height += (more * line) / this.list.scaleY;
    }
    showRewards(this.list, dropReward);
  }
}
