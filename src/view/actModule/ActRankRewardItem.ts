import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { goodsOf } from '../common/goodsOf';
import { showRewards } from '../common/showRewards';

/** A row of `moduleConsumeRankRewardRef`. */
export interface ActRankRewardRef {
  /** The first and the last place: "4#10". */
  range: string;
  reward: string;
}

const perLine = 5;

/** As high as the row makes itself. */
export function actRewardHeight({ reward }: ActRankRewardRef): number {
  const lines = Math.ceil(goodsOf(reward).length / perLine);
  return 93 + 0.8 * (160 * lines - 29 * (lines - 1));
}

/** What a place in an activity's ranks brings. */
export class ActRankRewardItem extends mui.ui.actModule.ActRankRewardItemUI {
  override set dataSource(row: ActRankRewardRef) {
    super.dataSource = row;
    if (row) this.update();
  }

  override get dataSource(): ActRankRewardRef {
    return super.dataSource as ActRankRewardRef;
  }

  update() {
    const { list, lblRank, imgRank1, imgRank2 } = this;
    const { range, reward } = this.dataSource;
    const [first, last] = range.split('#');
    const isOne = first === last;
    showRewards(list, reward);
    UIUtil.setListSize(list);
    lblRank.text = isOne ? '' : StrUtil.format('第{0}名', `${first}-${last}`);
    imgRank1.skin = `single/worldBoss/sjboss_07_0${isOne ? first : 4}.png`;
    imgRank2.skin = isOne ? `single/worldBoss/sjboss_06_0${first}.png` : '';
    this.height = list.y + list.height * list.scaleY - 10;
  }
}
