import { BaseMediator } from '#frame/window/BaseMediator';
import { SuitPropUtils } from '#hero/suit/SuitPropUtils';
import { SuitRefMgr, type SuitTypeRef } from '#hero/suit/SuitRefMgr';
import { mui } from '#mui';
import { fitList } from '../common/fitWindow';
import { heightWith, showPairs } from './showPairs';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SuitOverview: undefined;
  }
}

const head = 38;
const ink = '#4f5661';

const heightOf = ({ refId }: SuitTypeRef): number => heightWith(SuitPropUtils.getSuitTypeAttrs(refId), head);

/** All that one suit gives. */
class SuitOverviewItem extends mui.ui.suit.SuitOverviewItemUI {
  update(suit: SuitTypeRef) {
    this.height = heightOf(suit);
    this.lblName.text = suit.desc;
    this.lblNone.visible = !SuitPropUtils.getSuitTypeAttrs(suit.refId).size;
    showPairs(this.listAttr, SuitPropUtils.getSuitTypeAttrs(suit.refId), ink);
  }
}

/** What all suits give. */
export class SuitOverview extends BaseMediator<mui.ui.suit.SuitOverviewUI> {
  static readonly NAME = 'SuitOverview';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.suit.SuitOverviewUI();
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = SuitOverviewItem;
    list.renderHandler = (row: SuitOverviewItem, index) => row.update(list.getItem(index));
    list.enableAutoCellSize(heightOf);
    list.array = SuitRefMgr.it.getTypeRefs();
    fitList(this.view, list);
  }
}
