import { clock } from '#engine/clock';
import { strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { AniMgr } from '#frame/animation/AniMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { ArenaVsDataScript } from './script/ArenaVsDataScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ArenaMatchDialog: undefined;
  }
}

const film = 'spine/arena/ui_pipei.sk';
const [before, after] = [150, 200];
/** The fight begins then, even if there is no film. */
const longest = 4000;

/** The two who have been matched. When it closes the fight begins. */
export class ArenaMatchDialog extends BaseMediator<mui.ui.arena.ArenaMatchDialogUI> {
  static readonly NAME = 'ArenaMatchDialog';
  protected override _isEventSwitch = true;

  init() {
    this.toDialog(false, false);
    this.viewComponent = new mui.ui.arena.ArenaMatchDialogUI();
  }

  onInitUI() {
    const { boxLeft, boxRight } = this.view;
    const { self, target } = ArenaProxy.re.matchData ?? {};
    UIUtil.regScript(boxLeft, ArenaVsDataScript)?.flushTarget(self);
    UIUtil.regScript(boxRight, ArenaVsDataScript)?.flushTarget(target);
    for (const [half, way] of [
      [boxLeft, -1],
      [boxRight, 1],
    ] as const) {
      const { x } = half;
      half.x = x + way * half.width;
      tween(half, { x }, 250, { ease: strongOut });
    }
    clock.once(before, this, this.play);
    clock.once(longest, this, this.destroy);
  }

  private play() {
    const { box } = this.view;
    const end = () => clock.once(after, this, this.destroy);
    AniMgr.it.addSpine(film, box, box.width / 2, 220, this.mediatorName, figure => figure.play(0, false, end));
  }
}
