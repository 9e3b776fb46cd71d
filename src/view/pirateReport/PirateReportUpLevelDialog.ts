import { getAsset } from '#frame/tables/AssetsRefMgr';
import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { type AttrDesc, AttrUtil } from '#hero/attr/AttrUtil';
import { PirateReportProxy } from '#hero/pirateReport/PirateReportProxy';
import { PirateReportRefMgr } from '#hero/pirateReport/PirateReportRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { followBag } from '../common/followBag';
import { pay } from '../common/pay';
import { posterStep } from './posterStep';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The poster. */
    PirateReportUpLevelDialog: number;
  }
}

const [enough, short] = ['#1c9908', '#d23030'];

/** An attribute of the present level beside that of the next. */
class PirateReportUpLevelItem extends mui.ui.pirateReport.item.PirateReportUpLevelItemUI {
  update() {
    const [now, next] = this.dataSource as [now: AttrDesc | undefined, next: AttrDesc];
    this.lbName.text = now?.[0] ?? next[0];
    this.lbCount.text = now?.[1] ?? '0';
    this.lbName1.text = next[0];
    this.lbCount1.text = next[1];
  }
}

/** Hangs a poster up, and raises it. */
export class PirateReportUpLevelDialog extends BaseMediator<mui.ui.pirateReport.PirateReportUpLevelDialogUI, number> {
  static readonly NAME = 'PirateReportUpLevelDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.pirateReport.PirateReportUpLevelDialogUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.PirateReportLevelUp]: () => this.show() };
  }

  onInitUI() {
    const { list, btnLevel } = this.view;
    list.itemRender = PirateReportUpLevelItem;
    list.renderHandler = (cell: PirateReportUpLevelItem) => cell.update();
    btnLevel.on('click', () => {
      const { cost } = posterStep(this._args);
      void pay(btnLevel, cost ? [cost] : null, () => PirateReportProxy.re.sendPirateReportLevelUp(this._args));
    });
    this.show();
  }

  override onReopen() {
    this.show();
  }

  private show() {
    const { view } = this;
    const ref = PirateReportRefMgr.it.getPirateReportRef(this._args);
    if (!ref) return;
    const { level, hangs, isMax, now, next } = posterStep(this._args);
    view.imgBg.skin = getAsset(ref.icon);
    view.lbName.text = ref.name;
    view.lbStage.text = StrUtil.format(Lang.x18, level);
    view.imgSign.skin = `ui/general/js_05_0${ref.quality - 1}.png`;
    const [mine, coming] = [now?.attrs, next?.attrs].map(each => AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(each)));
    view.list.array = coming.map((each, index) => [mine[index], each]);
    view.boxUpLevel.visible = !isMax;
    view.btnLevel.label = hangs ? '升级' : '激活';
    followBag(view.boxUpLevel, () => this.showCost());
  }

  private showCost() {
    const { imgLevel, lbLevel, btnLevel } = this.view;
    const { cost, isMax } = posterStep(this._args);
    imgLevel.skin = cost?.getIcon() ?? '';
    GoodsUtils.setCountConsume(cost, (held, need, _colour, isEnough) => {
      Object.assign(lbLevel, { text: `${held}/${need}`, color: isEnough ? enough : short });
      RPMgr.setIcon(isEnough && !isMax, btnLevel);
    });
  }
}
