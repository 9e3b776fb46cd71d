import { mui } from '#mui';
import { GameTipMediator } from './GameTipMediator';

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
