import { clock } from '#engine/clock';
import { tween } from '#engine/tween/Tween';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { Surprises } from '#player/popup/Surprises';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The new level. */
    PlayerLevelDialog: number;
  }
}

const showTime = 2000;

/** The captain has risen. It is in nobody's way: taps go through it, and it leaves by itself. */
export class PlayerLevelDialog extends BaseMediator<mui.ui.player.PlayerLevelDialogUI, number> {
  static readonly NAME = 'PlayerLevelDialog';
  protected override _atlasNames = ['res/atlas/ui/playerLevel.atlas'];

  init() {
    this.toDialog();
    this.maskAlpha = 0;
    this.viewComponent = new mui.ui.player.PlayerLevelDialogUI();
  }

  onInitUI() {
    this.view.mouseEnabled = false;
    tween(this.view.imgRays, { angle: 60 }, showTime);
    this.show();
  }

  override onReopen() {
    this.show();
  }

  private show() {
    this.view.lbLevel.text = this._args;
    this.view.lbCount.text = StrUtil.format('船团达到{0}级', this._args);
    clock.once(showTime, this, this.destroy);
  }

  override onClose() {
    Surprises.it.end('level');
  }
}
