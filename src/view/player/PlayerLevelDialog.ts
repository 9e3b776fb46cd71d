import { clock } from '#engine/clock';
import { tween } from '#engine/tween/Tween';
import { AniMgr } from '#frame/animation/AniMgr';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { Surprises } from '#player/popup/Surprises';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { battleOwner } from '../battle/battleOwner';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The new level. */
    PlayerLevelDialog: number;
  }
}

const showTime = 2000;
const light = 'spine/effect/levelup.sk';

/** His heroes feel it as well, wherever they stand on the island. */
function lightUpCrew() {
  const { effectLayer } = MapFacade.it;
  if (!effectLayer || effectLayer.destroyed) return;
  for (const { x, y } of cast.heroes()) {
    const effect = AniMgr.it.addSpine(light, effectLayer, x, y, battleOwner);
    effect.play(0, false, () => effect.destroy());
  }
}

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
    SoundMgr.it.playSoundBGM('levelUp');
    lightUpCrew();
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
