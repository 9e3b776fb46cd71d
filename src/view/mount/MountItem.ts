import { PathUtil } from '#frame/tables/PathUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { MountProxy } from '#hero/mount/MountProxy';
import type { MountRef } from '#hero/mount/mountRefs';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import { MountModelScript } from './MountModelScript';

/** The card of a mount. Those that the player lacks are grey in their bright frames. */
export class MountItem extends mui.ui.mount.MountItemUI {
  private path = '';

  /** Shows the red point of a path, in place of the one before. */
  bind(path: string) {
    if (this.path) RPMgr.removeNode(this.path, false, this);
    this.path = path;
    RPMgr.setNode(this, path);
  }

  update() {
    const { refId, name, order } = this.dataSource as MountRef;
    const mount = MountProxy.re.getMountVO(refId);
    this.varName = `mount#${refId}`;
    this.imgQuality.skin = PathUtil.getGeneralQuality(order);
    this.imgFight.skin = `ui/jgg/jgg_46_0${order + 1}.png`;
    const model = UIUtil.regScript(this.imgIcon, MountModelScript)!;
    model.transform = 2;
    model.flush(refId, mount?.generalId);
    this.imgIcon.gray = !mount;
    this.box.visible = !!mount;
    this.boxLock.visible = this.imgLock.visible = !mount;
    this.lblName.text = this.lblName1.text = name;
    if (!mount) return;
    this.lblLv.text = `Lv.${mount.level}`;
    this.lblPower.text = StrUtil.brief(mount.getPower());
    UIUtil.showStar(this.uiStar, mount.star);
  }
}
