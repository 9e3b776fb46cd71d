import { View } from '#engine/scene/View';
import type { mui } from '#mui';
import { PvpTips } from './PvpTips';

/** Who took which point. */
export class PvpOccupyTips extends PvpTips<mui.ui.pvp.item.PvpTipsItemUI> {
  readonly ui = new View('ui/pvp/item/PvpTipsItem') as mui.ui.pvp.item.PvpTipsItemUI; // its class comes later than the tips

  setUI(who: string, target: string, text: string, own = true) {
    const { lblWho, lblTar, lblTips, img } = this.ui;
    Object.assign(lblWho, { text: who, color: own ? '#72c2ff' : '#fe5858' });
    lblTar.text = target;
    lblTips.text = text;
    img.skin = `single/varazizazu/dszz_${own ? 27 : 28}.png`;
  }
}
