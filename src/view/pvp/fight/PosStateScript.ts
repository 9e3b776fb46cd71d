import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { VarazizazuPosRef } from '#pvp/camps/campRefs';
import { PvpUtil } from '#pvp/camps/PvpUtil';
import { VarazizazuProxy } from '#pvp/varazizazu/VarazizazuProxy';
import type { Point } from '#world/map/MapData';
import { FoldPanel } from '../../common/FoldPanel';
import { RuleTipsScript } from '../../common/RuleTipsScript';
import { walkTo } from '../../map/walkTo';

/** Above the rows. */
const head = 42;

export interface StateRow extends Node {
  img: Node;
  lblName: Label;
  lblState: Label;
  lblDesc?: Label;
}

/** At the edge of the battle: whose the places are, and what they bring. It folds away. */
export class PosStateScript extends SMediator<mui.ui.pvp.item.BoxPosStateUI> {
  static override readonly NAME: string = '#PosStateScript';
  protected readonly look: { width: number; cell: string } = { width: 300, cell: 'ui/pvp/item/PosStateLongItem' };
  private fold!: FoldPanel;

  protected override reactions(): Reactions {
    return { [CmdCode.InsSettlementBc]: () => this.fold.isOpen && this.flush() };
  }

  protected get rows(): readonly unknown[] {
    return VarazizazuProxy.re.refs.getPosRefs();
  }

  protected get ruleId(): number {
    return VarazizazuProxy.re.refs.config.ruleId1;
  }

  override onRegister() {
    const { view } = this;
    const { list, boxArrow, imgArrow, imgDetail, imgRule } = view;
    view.width = this.look.width;
    list.itemRender = this.look.cell;
    list.renderHandler = (row: StateRow, index) => {
      row.img.visible = index > 0;
      this.draw(row, list.getItem(index));
    };
    list.mouseHandler = ({ type }, index) => {
      const place = type === 'click' && this.placeOf(list.getItem(index));
      if (place) walkTo(place);
    };
    UIUtil.regScript(imgRule, RuleTipsScript)?.setRuleId(this.ruleId);
    const parts = { panel: view, handle: boxArrow, arrow: imgArrow, detail: imgDetail };
    this.fold = new FoldPanel(parts, { side: 'left', onOpen: () => this.flush() });
    view.visible = true;
  }

  /** Where it is: a tap on its row sends the squad there. */
  protected placeOf(data: unknown): Point | undefined {
    return data as VarazizazuPosRef;
  }

  flush() {
    this.fill(this.view.list, this.rows);
  }

  protected fill(list: List, rows: readonly unknown[]) {
    list.repeatY = Math.max(1, rows.length);
    list.array = [...rows];
    UIUtil.setListSize(list);
    this.view.height = head + list.height;
  }

  protected draw(row: StateRow, data: unknown) {
    const { id, desc, colour, opScore, opInterval } = data as VarazizazuPosRef;
    const record = InsProxy.re.varazizazuData;
    if (!record) return;
    const owner = PvpUtil.getPosState(record, id)?.occupyCamp ?? 0;
    const isOwn = owner === VarazizazuProxy.re.campInfo.camp;
    const [text, color] = !owner ? ['中立', '#ffffff'] : isOwn ? ['我方占领', '#33de22'] : ['敌方占领', '#ff3f2b'];
    Object.assign(row.lblName, { text: desc, color: colour || '#ffffff' });
    Object.assign(row.lblState, { text, color });
    if (row.lblDesc) row.lblDesc.text = `+${opScore}/${opInterval}s`;
  }
}
