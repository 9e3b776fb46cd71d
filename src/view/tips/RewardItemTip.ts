import type { TipItem } from '#frame/services';
import { mui } from '#mui/early';
import { Tip } from './Tip';

/** Something that was gained. */
export class RewardItemTip extends Tip<mui.ui.tips.RewardItemTipUI> {
  readonly ui = new mui.ui.tips.RewardItemTipUI();

  setItem(item: TipItem) {
    this.ui.imgItem.skin = item.getIcon();
    this.ui.lblNum.text = `+${item.getBriefCount()}`;
  }

  play(index: number, done: () => void) {
    this.rise(0.5 * this.stageHeight - index * this.ui.height, 0, 1000, done);
  }
}
