import type { GameTipArgs } from '#frame/ui/GameTipArgs';
import { mui } from '#mui/early';
import { GameTipMediator } from './GameTipMediator';
import { setLongText } from './setLongText';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    AgreementDialog: GameTipArgs;
  }
}

/** The agreement that a new player is asked for. Only its buttons close it. */
export class AgreementDialog extends GameTipMediator<mui.ui.login.AgreementDialogUI> {
  static readonly NAME = 'AgreementDialog';

  init() {
    this.toDialog(false, false);
    this.viewComponent = new mui.ui.login.AgreementDialogUI();
  }

  protected setContent(content: string) {
    setLongText(this.view, content);
  }
}
