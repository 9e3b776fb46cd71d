import { NumCN } from '#frame/texts/captions';
import { StrUtil } from '#frame/util/StrUtil';
import type { RareItemGroupRef } from '#hero/rare/rareRefs';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { GoodsGrid } from '../goods/GoodsGrid';

const perLine = 4;
/** Few prizes stand in the middle of a row. */
const [middle, cell] = [298, 140];
const strokes = ['#900d1c', '#794304', '#6f138a', '#3d6a8c'];

export function heightOf(prizes: readonly RareItemGroupRef[]): number {
  const lines = Math.ceil(prizes.length / perLine);
  return 90 + 0.7 * (160 * lines + 24 * (lines - 1));
}

/** One tier and its prizes. */
export class RareRewardItem extends mui.ui.rare.RareRewardItemUI {
  update() {
    const prizes = this.dataSource as readonly RareItemGroupRef[];
    const [{ grade }] = prizes;
    this.lblDesc.text = grade ? StrUtil.format('{0}等奖', NumCN[grade]) : '特等奖';
    this.lblDesc.strokeColor = strokes[Math.min(grade, 3)];
    this.img.skin = `single/worldBoss/sjboss_07_0${Math.min(grade + 1, 4)}.png`;
    const { listReward } = this;
    listReward.itemRender = GoodsGrid;
    const columns = Math.min(prizes.length, perLine);
    listReward.repeatX = columns;
    listReward.repeatY = Math.ceil(prizes.length / perLine);
    listReward.x = middle - (listReward.scaleX * (columns * (cell + listReward.spaceX) - listReward.spaceX)) / 2;
    listReward.renderHandler = (cell: GoodsGrid) => {
      cell.enableName = true;
      GoodsUtils.regCtrlScript(cell, true, false);
      cell.setNameSize(28);
    };
    listReward.array = prizes.map(({ reward }) => ItemFactory.it.key2Item(reward));
    this.height = heightOf(prizes);
  }
}
