import { getAsset } from '#frame/tables/AssetsRefMgr';
import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { SuitProxy } from '#hero/suit/SuitProxy';
import { SuitRefMgr } from '#hero/suit/SuitRefMgr';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';

/** A part of a suit on the figure that wears it. */
export class SuitPoint extends mui.ui.suit.SuitPointUI {
  private target: [type: number, part: number] = [0, 0];

  constructor() {
    super();
    this.on('click', () => openWindow('SuitStage', [...this.target]));
  }

  update(type: number, part: number) {
    this.target = [type, part];
    const stage = SuitProxy.re.getStage(type, part);
    this.img.skin = stage ? 'ui/suit/bqxl_02.png' : 'ui/suit/bqxl_03.png';
    this.imgIcon.skin = getAsset(SuitRefMgr.it.getStageRef(type, part, stage)?.icon ?? 0);
    Object.assign(this.lbl, { text: StrUtil.format(Lang.x18, stage), color: stage ? '#fed942' : '#ffffff' });
    RPMgr.setIcon(SuitProxy.re.isCanUp(type, part), this);
  }
}
