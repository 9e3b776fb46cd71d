import type { GameTipArgs } from '#frame/ui/GameTipArgs';
import { mui } from '#mui/early';
import { GameTipMediator } from './GameTipMediator';
import { setLongText } from './setLongText';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GameTipRule: GameTipArgs;
  }
}

/** Reads out a rule that may be longer than the dialog. */
export class GameTipRule extends GameTipMediator<mui.ui.gameTips.GameTipRuleUI> {
  static readonly NAME = 'GameTipRule';

  init() {
    this.toDialog(!this.tip.longContent);
    this.viewComponent = new mui.ui.gameTips.GameTipRuleUI();
  }

  protected setContent(content: string) {
    setLongText(this.view, content);
  }
}
