import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { campBattleOf } from '#pvp/camps/campBattles';
import { VarazizazuCampScript } from './script/VarazizazuCampScript';
import { VarazizazuRankScript } from './script/VarazizazuRankScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The battle, by its function. */
    VarazizazuDataDialog: number;
  }
}

/** How a battle stands, or has ended: camp by camp, or all captains in one row. */
export class VarazizazuDataDialog extends BaseMediator<mui.ui.pvp.VarazizazuDataDialogUI, number> {
  static readonly NAME = 'VarazizazuDataDialog';
  private readonly pages: (Node | undefined)[] = [];

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.pvp.VarazizazuDataDialogUI();
  }

  onInitUI() {
    const { tab } = this.view;
    tab.selectHandler = index => this.show(index);
    if (tab.selectedIndex === 0) this.show(0);
    else tab.selectedIndex = 0;
  }

  private show(index: number) {
    if (index < 0) return;
    this.pages[index] ??= this.view.boxView.addChild(index ? this.makeRanks() : this.makeCamps());
    for (const [place, page] of this.pages.entries()) if (page) page.visible = place === index;
  }

  private makeCamps(): Node {
    const page = new mui.ui.pvp.item.VarazizazuCampDataUI();
    const { refs, mode } = campBattleOf(this._args);
    const camps = [refs.idx0CampRef, refs.idx1CampRef];
    for (const [index, block] of [page.camp1, page.camp2].entries()) {
      if (mode.name === 'VuzOzozuz') block.lblScoreName.text = '首领贡献';
      const camp = camps[index];
      if (camp) UIUtil.regScript(block, VarazizazuCampScript)?.flush(camp, this._args);
    }
    return page;
  }

  private makeRanks(): Node {
    const page = new mui.ui.pvp.item.VarazizazuRankItemUI();
    UIUtil.regScript(page, VarazizazuRankScript)?.flush(this._args);
    return page;
  }
}
