import { mui } from '#mui';
import { showRewards } from '../../common/showRewards';

interface Row {
  desc: string;
  reward: string;
}

/** A rank, and what it is worth. */
export class TowerLineupRankRewardItem extends mui.ui.tower.item.TowerLineupRankRewardItemUI {
  setData({ desc, reward }: Row) {
    this.lbDesc.text = desc;
    showRewards(this.listItem, reward);
  }

  override get dataSource(): Row | null {
    return super.dataSource as Row | null;
  }

  /** A list that holds the rows fills its cells by this alone. */
  override set dataSource(row: Row | null) {
    super.dataSource = row;
    if (row) this.setData(row);
  }
}
