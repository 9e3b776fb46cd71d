import { getAsset } from '#frame/tables/AssetsRefMgr';
import { PathUtil } from '#frame/tables/PathUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TreasureProxy } from '#hero/treasure/TreasureProxy';
import type { TreasureRef } from '#hero/treasure/TreasureRefMgr';
import { mui } from '#mui';

/** A treasure on its shelf. */
export class TreasureItem extends mui.ui.treasure.TreasureItemUI {
  update({ refId, name, icon, color }: TreasureRef) {
    const treasure = TreasureProxy.re.getVO(refId);
    this.imgQuality.skin = PathUtil.getGeneralQuality(color);
    this.imgIcon.skin = getAsset(icon);
    this.imgIcon.gray = !treasure;
    this.lblName.text = name;
    this.boxBase.visible = !!treasure;
    this.boxGet.visible = !treasure;
    if (!treasure) return;
    this.imgPower.skin = `ui/jgg/jgg_46_0${color + 1}.png`;
    this.lblPower.text = StrUtil.brief(treasure.getPower());
    UIUtil.showStar(this.uiStar, treasure.star);
  }
}
