import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { campBattleOf } from '#pvp/camps/campBattles';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The battle, by its function. */
    PvpReconnectDialog: number;
  }
}

/** A battle in which the player was goes on: does he want to come back? */
export class PvpReconnectDialog extends BaseMediator<mui.ui.pvp.PvpReconnectDialogUI, number> {
  static readonly NAME = 'PvpReconnectDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.pvp.PvpReconnectDialogUI();
  }

  onInitUI() {
    const { lblTips, btnConfirm, btnCancel } = this.view;
    const battle = campBattleOf(this._args);
    lblTips.text = StrUtil.format(String(lblTips.text), battle.vo.fnRef?.name ?? '');
    // It stays until the battle opens, or something else would come up in between.
    const answer = (comes: boolean) =>
      void Promise.resolve(battle.vo.reconnect && battle.reconnect(comes)).finally(() => this.destroy());
    btnConfirm.on('click', () => answer(true));
    btnCancel.on('click', () => answer(false));
  }
}
