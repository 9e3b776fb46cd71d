import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { showRewards } from '../common/showRewards';

/** A place, or several, and what they are worth. */
export interface RankReward {
  isRankSkin(): boolean;
  /** A picture, or the words in its place. */
  getRankSkin(): string;
  getRankBgSkin(): string;
  getItemVOs(): ItemVO[];
}

/** What a place in a list of ranks is worth. */
export class RankRewardItem extends mui.ui.rank.item.RankRewardItemUI {
  override set dataSource(reward: RankReward | null) {
    super.dataSource = reward;
    if (!reward) return;
    const isPicture = reward.isRankSkin();
    this.imgRank.visible = isPicture;
    this.labRank.visible = !isPicture;
    if (isPicture) this.imgRank.skin = reward.getRankSkin();
    else this.labRank.text = reward.getRankSkin();
    this.imgBg.skin = reward.getRankBgSkin();
    showRewards(this.listReward, reward.getItemVOs());
  }
}
