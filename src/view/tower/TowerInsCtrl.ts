import type { MonsterSprite } from '#combat/actor/MonsterSprite';
import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { mui } from '#mui';
import { TowerProxy } from '#pvp/tower/TowerProxy';
import type { Scene } from '#world/scene/Scene';
import { BaseInsCtrl } from '../instance/BaseInsCtrl';
import { WbBossHpScript } from '../instance/boss/WbBossHpScript';
import { InsFbTopScript } from '../instance/panels/InsFbTopScript';
import { InsTimeScript } from '../instance/panels/InsTimeScript';

/** A floor of the tower: the tower's own team fights there. */
export class TowerInsCtrl extends BaseInsCtrl {
  override get generalIDs(): number[] {
    return [...TowerProxy.re.getTowerVO().generalIds];
  }

  override getExtUI(scene: Scene): Node {
    const page = new mui.ui.tower.sub.TowerBattleTopUI();
    const boss = scene.findBossSprite() as MonsterSprite | null;
    page.insTime.lblTile.text = this.insName;
    page.wbBossHp.visible = !!boss;
    if (boss) UIUtil.regScript(page.wbBossHp, WbBossHpScript)?.flush(boss);
    UIUtil.regScript(page, InsFbTopScript)?.flush(scene);
    UIUtil.regScript(page.insTime.lblTime, InsTimeScript)?.flush(scene, this.launch);
    return page;
  }

  override insTickStart(sendStart = false) {
    super.insTickStart(sendStart);
    void TowerProxy.re.sendTowerStart(); // the fight goes on without it
  }
}
