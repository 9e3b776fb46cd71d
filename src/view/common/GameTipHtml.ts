import type { Node } from '#engine/Node';
import type { GameTipArgs } from '#frame/ui/GameTipArgs';
import { mui } from '#mui/early';
import { GameTipMediator } from './GameTipMediator';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GameTipHtml: GameTipArgs;
  }
}

/** The same for texts with colours, pictures and links. */
export class GameTipHtml extends GameTipMediator<mui.ui.gameTips.GameTipHtmlUI> {
  static readonly NAME = 'GameTipHtml';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.gameTips.GameTipHtmlUI();
  }

  protected setContent(content: string) {
    const { htmlContent } = this.view;
    htmlContent.innerHTML = content;
    htmlContent.y = Math.round(((htmlContent.parent as Node).height - htmlContent.contextHeight) / 2);
  }
}
