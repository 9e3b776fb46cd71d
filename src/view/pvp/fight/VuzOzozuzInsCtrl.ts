import { UIUtil } from '#frame/ui/UIUtil';
import { mui } from '#mui';
import { VuzOzozuzProxy } from '#pvp/vuzOzozuz/VuzOzozuzProxy';
import { BossInfoScript } from './BossInfoScript';
import { CampInsCtrl, type CampTop } from './CampInsCtrl';

/** Below the score: the nearest boss, and whom he follows. */
const top: CampTop = {
  battle: () => VuzOzozuzProxy.re,
  make(scene) {
    const page = new mui.ui.pvp.item.VuzOzozuzTopUI();
    UIUtil.regScript(page, BossInfoScript)?.flush(scene);
    return page;
  },
};

export class VuzOzozuzInsCtrl extends CampInsCtrl {
  protected readonly top = top;
}
