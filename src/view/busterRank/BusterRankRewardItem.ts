import type { BusterRankRewardRef } from '#activity/busterRank/busterRankRefs';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { net } from '#protocol';
import { showPlaces } from '../actModule/showPlaces';
import { goodsOf } from '../common/goodsOf';
import { showRewards } from '../common/showRewards';

const perLine = 5;
const plainCard = 1;
const isLook = (item: ItemVO | undefined) => item?.type === net.CmdItemType.personalityItem;

/** As high as the row makes itself; a title needs room of its own. */
export function rewardHeight({ reward }: BusterRankRewardRef): number {
  const goods = goodsOf(reward);
  const lines = Math.ceil(goods.length / perLine);
  return 118 + (isLook(goods[0]) ? 57 : 0) + 0.8 * (149 * lines - 26 * (lines - 1));
}

/** What a place in a race brings. */
export class BusterRankRewardItem extends mui.ui.busterRank.BusterRankRewardItemUI {
  override set dataSource(row: BusterRankRewardRef) {
    super.dataSource = row;
    if (row) this.show(row);
  }

  override get dataSource(): BusterRankRewardRef {
    return super.dataSource as BusterRankRewardRef;
  }

  private show({ minRank, maxRank, reward }: BusterRankRewardRef) {
    const { list, boxTitle, imgTitle, boxReward } = this;
    showRewards(list, reward);
    UIUtil.setListSize(list);
    showPlaces(this, minRank, maxRank, plainCard);
    const [first] = goodsOf(reward);
    boxTitle.visible = isLook(first);
    if (boxTitle.visible)
      imgTitle.skin = getAsset(PersonalityRefMgr.it.getPersonalityRef(Number(first.ref?.effect))?.icon);
    boxReward.y = boxTitle.visible ? 140 : 140 - boxTitle.height;
    this.height = boxReward.y + list.y + list.height * list.scaleY + 40;
  }
}
