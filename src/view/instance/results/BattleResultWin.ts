import { mui } from '#mui';
import type { BattleResult, ResultPage } from '../FightMode';
import { ResultDialog } from './ResultDialog';
import { WinRewardScript } from './WinRewardScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    BattleResultWin: BattleResult;
    BattleResultFail: BattleResult;
  }
}

/** Victory, and what it was worth. */
export class BattleResultWin extends ResultDialog<mui.ui.result.BattleResultWinUI> {
  static readonly NAME = 'BattleResultWin';
  protected readonly title = 'spine/result/ui_zdsl.sk';
  protected readonly isWon = true;

  init() {
    this.toDialog(false);
    this.maskAlpha = 0.86;
    this.viewComponent = new mui.ui.result.BattleResultWinUI();
  }

  onInitUI() {
    const page: ResultPage = this.mode.win?.(this._args) ?? {
      page: mui.ui.result.WinContentUI,
      script: WinRewardScript,
    };
    this.view.confetti.visible = !page.isOpen;
    this.show({ ...page, hasRewards: true });
  }

  protected tell(cb: BattleResult['cb']) {
    cb?.();
  }
}
