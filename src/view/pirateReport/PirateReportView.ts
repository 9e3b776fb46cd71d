import type { List } from '#engine/controls/List';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { PirateReportProxy } from '#hero/pirateReport/PirateReportProxy';
import { PirateReportRefMgr, type PirateReportTypeRef } from '#hero/pirateReport/PirateReportRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';

/** A camp. */
class PirateReportItem extends mui.ui.pirateReport.item.PirateReportItemUI {
  constructor() {
    super();
    this.on('click', () => openWindow('PirateReportDetailsView', [this.camp.refId]));
  }

  private get camp() {
    return this.dataSource as PirateReportTypeRef;
  }

  update() {
    const { refId, name, icon } = this.camp;
    this.img.skin = getAsset(icon);
    this.lbName.text = name;
    RPMgr.setIcon(PirateReportProxy.re.isReportTypeRed(refId), this);
  }
}

/** The page of the crew's window with all camps. */
export class PirateReportView extends SubMediator<mui.ui.pirateReport.PirateReportViewUI> {
  static readonly NAME = 'PirateReportView';

  init() {
    this.viewComponent = new mui.ui.pirateReport.PirateReportViewUI();
  }

  private get list(): List {
    return this.view.list;
  }

  protected override reactions(): Reactions {
    return { [CmdCode.PirateReportLevelUp]: () => this.list.refresh() };
  }

  onInitUI() {
    this.list.itemRender = PirateReportItem;
    this.list.renderHandler = (cell: PirateReportItem) => cell.update();
    this.list.array = PirateReportRefMgr.it.getPirateReportTypeRefs();
    TweenUtil.listFadeIn(this, this.list);
  }
}
