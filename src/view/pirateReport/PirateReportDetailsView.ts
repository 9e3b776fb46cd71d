import { getAsset } from '#frame/tables/AssetsRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import type { Attributes } from '#hero/attr/attributes';
import { PirateReportProxy } from '#hero/pirateReport/PirateReportProxy';
import { PirateReportRefMgr } from '#hero/pirateReport/PirateReportRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { showHeroes } from '../general/showHeroes';
import { PirateReportDetailsItem } from './PirateReportDetailsItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PirateReportDetailsView: readonly [campId: number];
  }
}

type AttributeCell = { lbName: { text: string }; lbValue: { text: string } };

/** The posters and the heroes of a camp, and what its posters give together. */
export class PirateReportDetailsView extends BaseMediator<
  mui.ui.pirateReport.PirateReportDetailsViewUI,
  readonly [campId: number]
> {
  static readonly NAME = 'PirateReportDetailsView';
  protected override _atlasNames = ['res/atlas/ui/general.atlas'];

  private campId = 0;

  init() {
    this.viewComponent = new mui.ui.pirateReport.PirateReportDetailsViewUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.PirateReportLevelUp]: () => this.show() };
  }

  private get camp() {
    return PirateReportRefMgr.it.getPirateReportTypeRef(this.campId);
  }

  onInitUI() {
    const { listRb, listAttr, tab2, imgLeft, imgRight } = this.view;
    listRb.itemRender = PirateReportDetailsItem;
    listRb.renderHandler = (cell: PirateReportDetailsItem) => cell.update();
    listAttr.renderHandler = (cell, index) => {
      const { lbName, lbValue } = cell as unknown as AttributeCell;
      [lbName.text, lbValue.text] = listAttr.getItem(index);
    };
    tab2.selectHandler = () => this.showTab();
    imgLeft.on('click', () => this.goTo(this.camp?.upperRefId));
    imgRight.on('click', () => this.goTo(this.camp?.nextRefId));
    this.goTo(this._args[0]);
  }

  override onReopen() {
    this.goTo(this._args[0]);
  }

  private goTo(campId = 0) {
    if (campId <= 0) return;
    this.campId = campId;
    this.view.tab2.selectedIndex = 0;
    this.view.listRb.scrollTo(0);
    this.show();
  }

  private showTab() {
    const { listRb, listPlayer, tab2 } = this.view;
    listRb.visible = tab2.selectedIndex === 0;
    listPlayer.visible = tab2.selectedIndex === 1;
  }

  private show() {
    const { camp, view } = this;
    if (!camp) return;
    view.lbName.text = camp.name;
    view.imgIcon.skin = getAsset(camp.icon);
    view.lbTitle.text = StrUtil.format('{0}阵营加成', camp.name);
    view.imgLeft.visible = camp.upperRefId > 0;
    view.imgRight.visible = camp.nextRefId > 0;
    view.listAttr.array = AttrUtil.getPropDescArr2(this.bonus() ?? AttrUtil.getPropByStr(camp.defaultAttr));
    view.listRb.array = this.posters();
    showHeroes(view.listPlayer, StrUtil.split2Int(camp.generals));
    RPMgr.setIcon(PirateReportProxy.re.isReportTypeRed(camp.refId), view.tab2.items[0]);
    this.showTab();
  }

  /** Those that hang come first. */
  private posters() {
    const hangs = (refId: number) => Number(!!PirateReportProxy.re.getPirateReportVO(refId));
    return [...PirateReportRefMgr.it.getTypePirateReportRefs(this.campId)].sort(
      (one, other) => hangs(other.refId) - hangs(one.refId) || one.refId - other.refId,
    );
  }

  /** Nothing while no poster hangs. */
  private bonus(): Attributes | undefined {
    const parts = PirateReportRefMgr.it
      .getTypePirateReportRefs(this.campId)
      .flatMap(({ refId }) => PirateReportProxy.re.getPirateReportVO(refId)?.getPirateReportLevelRef()?.attrs ?? []);
    return parts
      .map(AttrUtil.getPropByStr)
      .reduce<Attributes | undefined>((sum, each) => (sum ? AttrUtil.getPropMerge(sum, each) : each), undefined);
  }
}
