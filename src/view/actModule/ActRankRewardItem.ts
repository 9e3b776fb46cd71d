import { UIUtil } from '#frame/ui/UIUtil';
import { mui } from '#mui';
import { goodsOf } from '../common/goodsOf';
import { showRewards } from '../common/showRewards';
import { showPlaces } from './showPlaces';

/** A row of `moduleConsumeRankRewardRef`. */
export interface ActRankRewardRef {
  /** The first and the last place: "4#10". */
  range: string;
  reward: string;
}

const perLine = 5;
const plainCard = 4;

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
    const { list } = this;
    const { range, reward } = this.dataSource;
    const [first, last] = range.split('#').map(Number);
    showRewards(list, reward);
    UIUtil.setListSize(list);
    showPlaces(this, first, last, plainCard);
    this.height = list.y + list.height * list.scaleY - 10;
  }
}
