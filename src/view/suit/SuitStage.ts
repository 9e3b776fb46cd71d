import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { SuitProxy } from '#hero/suit/SuitProxy';
import { partsOf, SuitRefMgr, type SuitStageRef } from '#hero/suit/SuitRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { pay } from '../common/pay';
import { showCost } from '../common/showCost';
import type { GoodsGrid } from '../goods/GoodsGrid';
import { bonusHeight, SuitStageItem } from './SuitStageItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SuitStage: [type: number, part: number];
  }
}

/** The reset button beside the one that raises, and alone. */
const [aside, alone] = [-137, 0];

type PartCell = Node & { uiItem: GoodsGrid; lbl: Label; setSelected?: (on: boolean) => void };

const stageText = (stage: number) => StrUtil.format(Lang.x18, stage);

/** One part of a suit: its stages, and what parts of one stage give together. */
export class SuitStage extends BaseMediator<mui.ui.suit.SuitStageUI, [type: number, part: number]> {
  static readonly NAME = 'SuitStage';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.suit.SuitStageUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [CmdCode.SuitStageUp]: show, [CmdCode.SuitReset]: show };
  }

  private get partIds(): number[] {
    return partsOf(this._args[0]);
  }

  private get stage(): number {
    return SuitProxy.re.getStage(...this._args);
  }

  private get next(): SuitStageRef | undefined {
    return SuitRefMgr.it.getStageRef(...this._args, this.stage + 1);
  }

  onInitUI() {
    const { listNum, btnUp, btnReset } = this.view;
    const list = this.view.list;
    list.renderHandler = (cell: PartCell, index) => this.showPart(cell, list.getItem(index));
    list.singleSelectEnable = true;
    list.selectHandler = index => this.choose(this.partIds[index]);
    listNum.itemRender = SuitStageItem;
    listNum.enableAutoCellSize(bonusHeight);
    btnUp.on('click', () => {
      const place = this._args;
      void pay(btnUp, this.next?.cost, () => SuitProxy.re.sendSuitStageUp(...place));
    });
    btnReset.on('click', () => this.reset());
    list.array = this.partIds;
    list.selectedIndex = this.partIds.indexOf(this._args[1]);
  }

  private showPart(cell: PartCell, part: number) {
    const [type] = this._args;
    const stage = SuitProxy.re.getStage(type, part);
    showPicture(cell.uiItem, SuitRefMgr.it.getStageRef(type, part, stage));
    cell.lbl.text = stageText(stage);
  }

  private choose(part: number | undefined) {
    if (!part) return;
    this._args = [this._args[0], part];
    this.updateStage();
    this.updateNum();
  }

  private show() {
    this.view.list.refresh();
    this.updateStage();
    this.updateNum();
  }

  // ---- the part

  private updateStage() {
    const { view, stage, next } = this;
    const now = SuitRefMgr.it.getStageRef(...this._args, stage);
    for (const part of [view.imgNextAtk, view.imgNextHp, view.lblNextAtk, view.lblNextHp, view.btnUp])
      part.visible = !!next;
    view.btnReset.centerX = next ? aside : alone;
    showPicture(view.uiItem, now);
    view.lblName.text = StrUtil.format(Lang.w123, now?.name ?? '') + stageText(stage);
    const [attack, hp] = describe(now);
    const [moreAttack, moreHp] = describe(next);
    view.lblCurAtk.text = attack ?? '';
    view.lblCurHp.text = hp ?? '';
    view.lblNextAtk.text = moreAttack ?? '';
    view.lblNextHp.text = moreHp ?? '';
    showCost(view.cost, next?.cost, view.btnUp);
  }

  private reset() {
    if (!this.stage) return UIUtil.showTips(Lang.w126);
    const place = this._args;
    void spend(this.view.btnReset, () => SuitProxy.re.sendSuitReset(...place));
  }

  // ---- all parts together

  private updateNum() {
    const { listNum, lblDesc } = this.view;
    const [type] = this._args;
    const { stage } = this;
    const count = stage ? SuitProxy.re.getSuits(type).filter(each => each.stage === stage).length : 0;
    const bonuses = SuitRefMgr.it.getNumRefs(type, Math.max(1, stage));
    const suit = SuitRefMgr.it.getTypeRef(type)?.desc ?? '';
    lblDesc.text = `${StrUtil.format(Lang.w123, suit)}${count}/${bonuses.at(-1)?.num ?? 0}`;
    listNum.renderHandler = (row: SuitStageItem, index) => row.update(bonuses[index], count);
    listNum.array = bonuses;
  }
}

function showPicture(cell: GoodsGrid, row: SuitStageRef | undefined) {
  if (row) cell.setIcon(getAsset(row.icon)).setQuality(row.quality);
}

/** Its attributes, as texts. */
const describe = (row: SuitStageRef | undefined): string[] =>
  AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(row?.attrs)).map(([name, value]) => name + value);
