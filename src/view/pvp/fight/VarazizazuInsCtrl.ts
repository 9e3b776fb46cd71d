import { UIUtil } from '#frame/ui/UIUtil';
import { mui } from '#mui';
import { VarazizazuProxy } from '#pvp/varazizazu/VarazizazuProxy';
import { CampInsCtrl, type CampTop } from './CampInsCtrl';
import { PosInfoScript } from './PosInfoScript';
import { PvpPosUIScript } from './PvpPosUIScript';

/** Below the score: the place on which one stands. */
const top: CampTop = {
  battle: () => VarazizazuProxy.re,
  make(scene) {
    const page = new mui.ui.pvp.item.VarazizazuTopUI();
    UIUtil.regScriptFlush(page.uiPos, PosInfoScript);
    UIUtil.regScript(page, PvpPosUIScript)?.flush(scene);
    return page;
  },
};

export class VarazizazuInsCtrl extends CampInsCtrl {
  protected readonly top = top;
}
