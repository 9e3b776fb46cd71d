import { strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui/early';

const rollTime = 800;

/** One digit of the power: a strip of all ten behind a mask. */
export class PowerTipsItem extends mui.ui.tips.PowerTipsItemUI {
  private placeOf(digit: number): number {
    return -digit * this.lblNum1.y;
  }

  show(digit: number) {
    tween(this.boxNums, { y: this.placeOf(digit) }, 0, { replace: true });
    this.boxNums.y = this.placeOf(digit);
  }

  roll(digit: number) {
    tween(this.boxNums, { y: this.placeOf(digit) }, rollTime, { ease: strongOut, replace: true });
  }
}
