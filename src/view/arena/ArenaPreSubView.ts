import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import { ArenaPreScript } from './script/ArenaPreScript';

/** The page of matches. */
export class ArenaPreSubView extends SubMediator<mui.ui.arena.ArenaPreSubViewUI> {
  static readonly NAME = 'ArenaPreSub';

  init() {
    this.viewComponent = new mui.ui.arena.ArenaPreSubViewUI();
  }

  onInitUI() {
    UIUtil.regScript(this.view.uiPre, ArenaPreScript);
  }
}
