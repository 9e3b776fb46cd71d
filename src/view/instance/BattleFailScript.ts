import { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { NotifyName } from '#frame/names/NotifyName';
import { animDead } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { UIUtil } from '#frame/ui/UIUtil';
import { BlurMask } from '#frame/window/overlays';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { BattleMusic } from '../battle/BattleMusic';
import { BoxRebirthScript } from './BoxRebirthScript';

const veil = 0.84;

/** All of the crew have fallen on the islands. When this goes, they get up: where they fell, or at home. */
export class BattleFailScript extends SMediator<mui.ui.result.MapActorAllDeadBoxUI & Node> {
  static override readonly NAME = '#BattleFailScript';
  private isRevived = false;

  protected override reactions(): Reactions {
    const revive = () => {
      this.isRevived = true;
      this.view.destroy();
    };
    return {
      [CmdCode.Rebirth]: revive,
      [NotifyName.MapActorAllRebirthDebug]: revive,
      [NotifyName.MapRebirthWaive]: () => this.view.destroy(),
    };
  }

  override onRegister() {
    const { view } = this;
    BattleMusic.it.result(false);
    const shade = view.addChildAt(new BlurMask(), 0);
    shade.setAlpha(veil);
    shade.show(true);
    const title = view.box.addChild(new Skeleton());
    title.load('spine/result/ui_zdsb.sk', () => title.play(0, false));
    const [hero] = view.boxHero.nodes as Skeleton[];
    hero.on('loaded', () => hero.play(animDead, false));
  }

  flush(sceneId: number) {
    const { uiContent, lblHome } = this.view;
    const { uiRebirth } = uiContent;
    UIUtil.regScript(uiRebirth, BoxRebirthScript)?.flush(sceneId);
    lblHome.visible = uiRebirth.btnQuit.visible;
  }

  override onRemove() {
    if (!GameSetting.isEnterGame) return;
    BattleMusic.it.end();
    this.sendNotification(this.isRevived ? NotifyName.MapActorAllRebirth : NotifyName.MapActorRebirthBackCity);
  }
}
