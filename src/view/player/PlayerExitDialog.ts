import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PlayerExitDialog: undefined;
  }
}

/** Asks before the player logs out. */
export class PlayerExitDialog extends BaseMediator<mui.ui.player.PlayerExitDialogUI> {
  static readonly NAME = 'PlayerExitDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.player.PlayerExitDialogUI();
  }

  onInitUI() {
    this.view.btnOK.on('click', () => this.sendNotification(NotifyName.GameLogout));
    this.view.btnQx.on('click', () => this.destroy());
  }
}
