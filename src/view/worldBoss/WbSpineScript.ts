import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { WorldBossVO } from '#pvp/worldBoss/WorldBossVO';
import { MonsterModelScript } from '../instance/boss/MonsterModelScript';

/** From how deep another one comes up, in pixels and ms. */
const [depth, rise] = [300, 450];

/** The chosen boss: he rises from the sea with his name and what is left of him. */
export class WbSpineScript extends SMediator<Node & mui.ui.worldBoss.WorldBossSubUI['uiBoss']> {
  static override readonly NAME = '#WbSpineScript';
  private monsterId = 0;
  private place = 0;

  override onRegister() {
    this.place = this.view.imgSk.y;
  }

  flush(boss: WorldBossVO | null) {
    const { view } = this;
    const { lblName, lblHp, panelHp, imgMaxHp, imgSk } = view;
    const monsterId = boss?.wbInsRef?.bossMonster ?? 0;
    lblName.text = boss?.bossName ?? '';
    lblHp.text = boss?.showHpRate ?? '';
    panelHp.width = imgMaxHp.width * (boss?.hpRateDecimal ?? 0);
    imgSk.visible = !!monsterId;
    if (!monsterId || monsterId === this.monsterId) return;
    this.monsterId = monsterId;
    UIUtil.regScript(imgSk, MonsterModelScript)?.flush('WorldBossMain', monsterId);
    imgSk.y = this.place + depth;
    tween(imgSk, { y: this.place }, rise, { replace: true });
  }
}
