import type { GameTipArgs } from '#frame/ui/GameTipArgs';
import { mui } from '#mui/early';
import { GameTipMediator } from './GameTipMediator';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GameTipCom: GameTipArgs;
  }
}

/** Asks, or tells, in plain text. */
export class GameTipCom extends GameTipMediator<mui.ui.gameTips.GameTipComUI> {
  static readonly NAME = 'GameTipCom';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.gameTips.GameTipComUI();
  }

  protected setContent(content: string) {
    this.view.lblContent.text = content;
  }
}
