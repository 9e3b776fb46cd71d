import { mui } from '#mui';
import { showRewards } from '../../common/showRewards';

interface Row {
  desc: string;
  reward: string;
  /** Of places; the first three have medals. */
  min?: number;
  max?: number;
}

const beside = { words: 24, medal: 98 };

/** A rank, and what it is worth. */
export class TowerLineupRankRewardItem extends mui.ui.tower.item.TowerLineupRankRewardItemUI {
  setData({ desc, reward, min = 0, max }: Row) {
    const hasMedal = min === max && min > 0 && min <= 3;
    this.imgMedal.visible = hasMedal;
    if (hasMedal) this.imgMedal.skin = `ui/gg/medal-${min}.png`;
    this.lbDesc.x = hasMedal ? beside.medal : beside.words;
    this.lbDesc.text = desc;
    showRewards(this.listItem, reward);
  }

  /** Who has no medal has a chest, which tells from afar what the rank is worth. */
  showChest(picture: string) {
    if (this.imgMedal.visible) return;
    this.imgMedal.visible = true;
    this.imgMedal.skin = picture;
    this.lbDesc.x = beside.medal;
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
