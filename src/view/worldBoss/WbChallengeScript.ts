import { clock } from '#engine/clock';
import { strongOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';
import type { WorldBossVO } from '#pvp/worldBoss/WorldBossVO';

/** ms */
const [change, stay] = [300, 5 * Second];

/** Calls the player on the main screen when a boss whom he follows is back. */
export class WbChallengeScript extends SMediator<mui.ui.main.widgets.MainWorldBossTipsUI> {
  static override readonly NAME = '#WbChallengeScript';
  private boss: WorldBossVO | null = null;

  protected override reactions(): Reactions {
    return {
      [NotifyName.MapWorldBossRebirth]: boss => {
        if (!this.view.visible && boss.follow && boss.canChallenge) this.call(boss);
      },
    };
  }

  override onRegister() {
    const { view } = this;
    view.visible = false;
    view.btnClose.on('click', this.close, this);
    view.btn.on('click', () => {
      WorldBossProxy.re.challengeWorldBoss(this.boss);
      this.close();
    });
  }

  override onRemove() {
    clock.clear(this, this.close);
    stopTweens(this.view);
  }

  private call(boss: WorldBossVO) {
    if (!this.view.parent?.visible) return; // a window covers the main screen
    const { view } = this;
    this.boss = boss;
    view.imgHead.skin = boss.bossHead;
    view.lblName.text = boss.bossName;
    view.visible = true;
    view.scale.set(0);
    tween(view, { scaleX: 1, scaleY: 1 }, change, { ease: strongOut, replace: true });
    clock.once(stay, this, this.close);
  }

  private close() {
    const { view } = this;
    clock.clear(this, this.close);
    const done = () => {
      view.visible = false;
    };
    tween(view, { scaleX: 0, scaleY: 0 }, change, { replace: true, done });
  }
}
