import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import { ArenaFinalsScript } from './script/ArenaFinalsScript';

/** The page of the finals. */
export class ArenaFinalsSubView extends SubMediator<mui.ui.arena.ArenaFinalsSubViewUI> {
  static readonly NAME = 'ArenaFinalsSub';

  init() {
    this.viewComponent = new mui.ui.arena.ArenaFinalsSubViewUI();
  }

  onInitUI() {
    UIUtil.regScript(this.view.uiFinals, ArenaFinalsScript);
  }
}
