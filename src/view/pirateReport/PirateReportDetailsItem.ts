import { PirateReportDetailsColor } from '#frame/enums/maps';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { PirateReportProxy } from '#hero/pirateReport/PirateReportProxy';
import type { PirateReportRef } from '#hero/pirateReport/PirateReportRefMgr';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import { posterStep } from './posterStep';

/** A poster among those of its camp. */
export class PirateReportDetailsItem extends mui.ui.pirateReport.item.PirateReportDetailsItemUI {
  constructor() {
    super();
    this.on('click', () => openWindow('PirateReportUpLevelDialog', this.ref.refId));
  }

  private get ref() {
    return this.dataSource as PirateReportRef;
  }

  update() {
    const { refId, name, icon, quality } = this.ref;
    const { level, hangs, isMax, cost } = posterStep(refId);
    const canStep = PirateReportProxy.re.isPirateReportRed(refId);
    this.imgBg.skin = getAsset(icon);
    this.imgBottom.skin = `ui/pirateReport/hzrb_pz_0${quality}_3.png`;
    this.lbName.text = name;
    this.lbName.strokeColor = PirateReportDetailsColor[quality - 1];
    this.lbLevel.text = `LV${level}`;
    const [held, need] = [cost?.getBagCount() ?? 0, cost?.count ?? 0];
    this.proNum.value = need ? held / need : 1;
    this.lbNum.text = `${StrUtil.brief(held)}/${StrUtil.brief(need)}`;
    this.boxLevel.visible = !isMax;
    this.lbMaxLevel.visible = isMax;
    this.lbMaxLevel.text = StrUtil.format('LV{0}满级', level);
    this.lbJh.visible = !hangs && canStep;
    this.imgMb.visible = this.imgBg.gray = !hangs && !canStep;
    this.imgArr.visible = canStep;
    RPMgr.setIcon(canStep, this);
  }
}
