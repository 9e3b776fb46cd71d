import { mui } from '#mui';
import type { VipDescRef } from '#shop/vip/VipRefMgr';

/** How a right is written. */
export const htmlLook = { width: 460, fontSize: 26, leading: 4, wordWrap: true, color: '#692301' };

/** One right of a VIP level. */
export class VipDescItem extends mui.ui.shop.vip.item.VipDescItemUI {
  setData({ desc, type, upTips }: VipDescRef, index: number) {
    this.imgIcon.skin = type === 1 ? 'ui/gg/gg_62.png' : 'ui/gg/gg_23.png';
    this.imgRow.skin = `ui/jgg/${index % 2 ? 'row-dark' : 'row-light'}.png`;
    Object.assign(this.htm, htmlLook);
    this.htm.innerHTML = desc;
    this.imgTips.visible = upTips === 1;
  }
}
