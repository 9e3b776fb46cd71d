import type { List } from '#engine/controls/List';
import { UIUtil } from '#frame/ui/UIUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { GoodsGrid } from '../goods/GoodsGrid';

export interface Prize {
  item: ItemVO;
  /** In place of the item's count. */
  count?: string;
  /** On the cell, where its name stands else. */
  chance?: string;
}

/** Prizes of one class in a game of chance, the first class being the best. */
export interface PrizeClass {
  type: number;
  /** With its chance. */
  name: string;
  prizes: Prize[];
}

const perLine = 5;
const strokes = ['#900d1c', '#794304', '#6f138a', '#3d6a8c'];

function heightOf({ prizes }: PrizeClass): number {
  const lines = Math.ceil(prizes.length / perLine);
  return 102 + 0.8 * (160 * lines - 30 * (lines - 1));
}

/** A class of prizes on its coloured card. */
class PrizeClassItem extends mui.ui.guild.GuildBossRewardItemUI {
  override set dataSource(row: PrizeClass) {
    super.dataSource = row;
    if (row) this.update();
  }

  override get dataSource(): PrizeClass {
    return super.dataSource as PrizeClass;
  }

  private update() {
    const { img, lblDifficulty, listReward, dataSource } = this;
    const { type, name, prizes } = dataSource;
    img.skin = `single/worldBoss/sjboss_07_0${type}.png`;
    lblDifficulty.text = name;
    lblDifficulty.strokeColor = strokes[type - 1];
    listReward.itemRender ??= GoodsGrid;
    listReward.renderHandler = (cell: GoodsGrid, index) => {
      GoodsUtils.regCtrlScript(cell, true, false);
      const { count, chance } = prizes[index];
      if (count) cell.setCount(count);
      cell.enableName = !!chance;
      if (chance) cell.setName(chance);
    };
    listReward.array = prizes.map(({ item }) => item);
    UIUtil.setListSize(listReward);
    this.height = heightOf(dataSource);
  }
}

export function showPrizeClasses(list: List, classes: PrizeClass[]) {
  list.itemRender = PrizeClassItem;
  list.itemSize = row => heightOf(row as PrizeClass);
  list.array = classes;
  UIUtil.addListArrow(list);
}
