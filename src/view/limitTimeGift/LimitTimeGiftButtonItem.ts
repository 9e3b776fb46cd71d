import { mui } from '#mui';
import type { LimitTimeGiftVO } from '#shop/limitTimeGift/LimitTimeGiftVO';

const chosen = { color: '#bf3f01', strokeColor: '#fffbf3' };
const others = { color: '#653713', strokeColor: '#fae2b2' };
/** Longer names are written smaller. */
const short = 5;

/** The tab of a gift. */
export class LimitTimeGiftButtonItem extends mui.ui.limitTimeGift.item.LimitTimeGiftButtonItemUI {
  setData({ ref }: LimitTimeGiftVO, isChosen: boolean) {
    const name = ref?.name ?? '';
    this.lbCount.text = name;
    this.lbCount.fontSize = name.length > short ? 26 : 30;
    Object.assign(this.lbCount, isChosen ? chosen : others);
    this.btnOk.selected = isChosen;
  }
}
