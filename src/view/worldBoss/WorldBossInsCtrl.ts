import type { MonsterSprite } from '#combat/actor/MonsterSprite';
import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { InsProxy } from '#instance/ins/InsProxy';
import { mui } from '#mui';
import { WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';
import type { Scene } from '#world/scene/Scene';
import { BaseInsCtrl } from '../instance/BaseInsCtrl';
import { WbBossHpScript } from '../instance/boss/WbBossHpScript';
import { WbRankBoardScript } from '../instance/boss/WbRankBoardScript';
import { InsTimeScript } from '../instance/panels/InsTimeScript';
import { WbAtkOtherScript } from './WbAtkOtherScript';

/** A fight for a boss beside others, or also against them: then one of them holds him. */
export class WorldBossInsCtrl extends BaseInsCtrl {
  override get insName(): string {
    return this.launch.worldBossVO?.bossName ?? '';
  }

  override getExtUI(scene: Scene): Node {
    const page = new mui.ui.worldBoss.wbBattleTopUI();
    const { insTime, wbBossHp, wbBoard, wbAtk } = page;
    const { launch } = this;
    insTime.lblTile.text = this.insName;
    UIUtil.regScript(wbBossHp, WbBossHpScript)?.flush(scene.findBossSprite() as MonsterSprite | null);
    UIUtil.regScript(insTime.lblTime, InsTimeScript)?.flush(scene, launch);
    if (!launch.isNeutrality) {
      UIUtil.regScript(wbBoard, WbRankBoardScript)?.flush(launch.subActivityId);
      return page;
    }
    Object.assign(scene.context, { playerFlag: true, atkBossPlayer: WorldBossProxy.re.atkBossPlayerId });
    wbBoard.visible = false;
    UIUtil.regScript(wbAtk, WbAtkOtherScript)?.flush(scene);
    AppFacade.it.eventAll(NotifyName.MapWorldBossNearest);
    return page;
  }

  override insEnter() {
    WorldBossProxy.re.sendWorldBossEnter(this.launch.subActivityId, this.generalVOs).catch(() => this.insError());
  }

  /** It may have begun long before. */
  override setInsStartTime() {
    const startTime = InsProxy.re.insData?.startTime;
    if (this.scene && startTime) this.scene.context.startTime = startTime;
  }

  override insLeave(): Promise<void> {
    return WorldBossProxy.re.sendWorldBossLeave(this.launch.subActivityId);
  }

  /** From now on the player must wait before he comes back. */
  override insExit() {
    this.launch.worldBossVO?.exitWorldBossIns();
  }
}
