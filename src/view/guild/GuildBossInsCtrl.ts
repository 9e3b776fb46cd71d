import type { MonsterSprite } from '#combat/actor/MonsterSprite';
import { EInsType } from '#combat/enums';
import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import type { GuildBossVO } from '#guild/guild/GuildBossVO';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { InsProxy } from '#instance/ins/InsProxy';
import { mui } from '#mui';
import type { Scene } from '#world/scene/Scene';
import { BaseInsCtrl } from '../instance/BaseInsCtrl';
import { WbBossHpScript } from '../instance/boss/WbBossHpScript';
import { InsPrepareTimeScript } from '../instance/panels/InsPrepareTimeScript';
import { InsTimeScript } from '../instance/panels/InsTimeScript';

/** The guild's hunt: all gather round the beast until it begins. Afterwards one stands in the hall. */
export class GuildBossInsCtrl extends BaseInsCtrl {
  override get insName(): string {
    return this.launch.insName;
  }

  override getExtUI(scene: Scene): Node {
    const page = new mui.ui.worldBoss.wbBattleTopUI();
    const { insTime, wbBossHp, wbBoard, lblDesc } = page;
    const boss = this.launch.guildBossVO as GuildBossVO | null;
    wbBoard.visible = false;
    insTime.lblTile.text = this.insName;
    UIUtil.regScript(wbBossHp, WbBossHpScript)?.flush(scene.findBossSprite() as MonsterSprite | null);
    UIUtil.regScript(insTime.lblTime, InsTimeScript)?.flush(scene, this.launch, false);
    UIUtil.regScript(lblDesc, InsPrepareTimeScript)?.flush(boss?.fightStartTime ?? 0);
    return page;
  }

  override insEnter() {
    GuildProxy.re.sendGuildBossEnter().catch(() => this.insError());
  }

  override insLeave(_giveUp: boolean): Promise<void> {
    return GuildProxy.re.sendGuildBossLeave();
  }

  override insExit() {
    void GuildProxy.re.sendGuildBossLeave();
    InsProxy.re.insJumpIns = { type: EInsType.Guild, ext: { insId: 0, refId: 0 } };
  }
}
