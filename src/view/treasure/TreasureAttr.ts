import type { List } from '#engine/controls/List';
import { NotifyName } from '#frame/names/NotifyName';
import { SubMediator } from '#frame/window/SubMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { TreasureProxy } from '#hero/treasure/TreasureProxy';
import { TreasureRefMgr, type TreasureStarRef } from '#hero/treasure/TreasureRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { pay } from '../common/pay';
import { showAttributes } from '../common/showAttributes';
import { showCost } from '../common/showCost';

const lineHeight = 62;

/** A treasure's star and the next one. Whoever does not have it sees what its last star gives. */
export class TreasureAttr extends SubMediator<mui.ui.treasure.TreasureAttrUI, number> {
  static readonly NAME = 'TreasureAttr';
  private place = 0;

  init() {
    this.viewComponent = new mui.ui.treasure.TreasureAttrUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.TreasureStarUp]: () => this.show(),
      [NotifyName.TreasureSwitch]: refId => {
        this.args = refId;
        this.show();
      },
    };
  }

  onInitUI() {
    const { btnStar, listCur } = this.view;
    this.place = listCur.x;
    btnStar.on('click', () => {
      const refId = this._args;
      void pay(btnStar, this.next?.cost, () => TreasureProxy.re.sendTreasureStarUp(refId));
    });
  }

  override byTabChanged() {
    this.show();
  }

  /** The first star makes it the player's. */
  private get next(): TreasureStarRef | undefined {
    const treasure = TreasureProxy.re.getVO(this._args);
    return treasure ? treasure.getNextStarRef() : TreasureRefMgr.it.getStarRef(this._args, 1);
  }

  private show() {
    const { view, next } = this;
    const treasure = TreasureProxy.re.getVO(this._args);
    const now = treasure ? treasure.getStarRef() : TreasureRefMgr.it.getMaxStarRef(this._args);
    const isGrowing = !!treasure && !!next;
    view.lblStar.text = `x${now?.star ?? 0}`;
    fill(view.listCur, now);
    fill(view.listNext, isGrowing ? next : undefined);
    view.imgArrow.visible = isGrowing;
    view.listCur.x = isGrowing ? this.place : ((view.listCur.parent?.width ?? 0) - view.listCur.width) / 2;
    view.boxStar.visible = !!next;
    view.lblMax.visible = !next;
    view.btnStar.label = treasure ? '升星' : '激活';
    showCost(view.uiCost, next?.cost, view.btnStar);
  }
}

/** As high as its lines, in the middle. */
function fill(list: List, row: TreasureStarRef | undefined) {
  const lines = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(row?.attrs));
  list.height = Math.max(1, lines.length) * lineHeight;
  list.y = ((list.parent?.height ?? 0) - list.height) / 2;
  showAttributes(list, lines);
}
