import { stage } from '#engine/Stage';
import { View } from '#engine/scene/View';
import { quartOut } from '#engine/tween/ease';
import type { TipPlayer } from '#frame/services';
import type { mui } from '#mui';
import { PvpTips } from './PvpTips';

/** How many somebody has beaten in a row. */
export class PvpKillTips extends PvpTips<mui.ui.pvp.item.PvpContinueKillUI> {
  readonly ui = new View('ui/pvp/item/PvpContinueKill') as mui.ui.pvp.item.PvpContinueKillUI; // its class comes later than the tips

  setUI({ name, personality }: TipPlayer, count: number, own = true) {
    const { img, lbl, lblName, uiHead } = this.ui;
    img.skin = `single/varazizazu/dszz_0${own ? 8 : 9}.png`;
    lbl.font = `dingshangzhanzhengzi_${own ? 1 : 0}`;
    lbl.text = String(count);
    lblName.text = name;
    if (personality) uiHead.setPersonality(personality);
  }

  override play(index: number, done: () => void) {
    const { ui } = this;
    ui.alpha = 1;
    ui.y = 0.05 * this.stageHeight + index * ui.height;
    ui.centerX = stage.width + ui.width;
    this.moveAndFade({ centerX: 0 }, 500, quartOut, 0, 2500, done);
  }
}
