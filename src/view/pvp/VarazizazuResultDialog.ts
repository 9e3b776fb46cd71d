import { strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { campBattleOf } from '#pvp/camps/campBattles';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The kind of the instance. */
    VarazizazuResultDialog: number;
  }
}

/** Both camps at the end of a battle, and what everybody has done. */
export class VarazizazuResultDialog extends BaseMediator<mui.ui.pvp.VarazizazuResultDialogUI, number> {
  static readonly NAME = 'VarazizazuResultDialog';

  init() {
    this.toDialog();
    this.maskAlpha = 0.86;
    this.viewComponent = new mui.ui.pvp.VarazizazuResultDialogUI();
  }

  onInitUI() {
    const { refs, mode } = campBattleOf(this._args);
    const columns = [this.view.uiCamp1, this.view.uiCamp2];
    const camps = [refs.idx0CampRef, refs.idx1CampRef];
    for (const [index, column] of columns.entries()) {
      if (mode.name === 'VuzOzozuz') column.lblScoreName.text = '首领贡献';
      const camp = camps[index];
      if (camp) column.setRef(camp, this._args);
      const { x } = column;
      column.x = x + (index ? 1 : -1) * column.width;
      tween(column, { x }, 250, { ease: strongOut });
    }
  }

  override onClose() {
    this.sendNotification(NotifyName.VarazizazuEnd);
  }
}
