import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import type { WorldBossRewardRef } from '#pvp/worldBoss/WorldBossRefMgr';
import { goodsOf } from '../../common/goodsOf';
import { showLoot } from '../../common/showLoot';

/** One line of goods fits; each more takes so many pixels. */
const [columns, line] = [5, 109];
/** Cells are so much higher than wide, for a name that is not shown here. */
const label = 20;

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
    const lines = Math.ceil(goodsOf(dropReward).length / columns);
    if (lines > 1) {
      const { list } = this;
      Object.assign(list, { vScrollBarSkin: '', repeatX: columns, repeatY: lines, spaceY: list.spaceX - label });
      list.height += (lines - 1) * line;
      this.height += (lines - 1) * line;
    }
    showLoot(this.list, dropReward);
  }
}
