import type { ActorSprite } from '#combat/actor/ActorSprite';
import { BehaviorMgr } from '#combat/ai/BehaviorMgr';
import { BehaviorRefMgr } from '#combat/ai/BehaviorRefMgr';
import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { mui } from '#mui';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import type { Scene } from '#world/scene/Scene';
import { BaseInsCtrl } from '../instance/BaseInsCtrl';
import { InsTimeScript } from '../instance/panels/InsTimeScript';
import { ArenaFinalsTopScript } from './script/ArenaFinalsTopScript';
import { ArenaPreTopScript } from './script/ArenaPreTopScript';

/** Matches and finals of the arena. The place has come with the opponent already. */
export class ArenaInsCtrl extends BaseInsCtrl {
  override get initPos() {
    return ArenaProxy.re.aPoint;
  }

  override insEnter() {
    AppFacade.it.eventAll(NotifyName.MapInsEnter);
  }

  override getExtUI(scene: Scene): Node | null {
    const { arenaPre, arenaFinals } = this.launch;
    if (arenaPre) {
      const page = new mui.ui.arena.ArenaPreTopUI();
      UIUtil.regScript(page, ArenaPreTopScript)?.flush(scene);
      UIUtil.regScript(page.lblTime, InsTimeScript)?.flush(scene, this.launch);
      return page;
    }
    if (!arenaFinals) return null;
    const page = new mui.ui.arena.ArenaFinalsTopUI();
    UIUtil.regScript(page, ArenaFinalsTopScript)?.flush(scene);
    return page;
  }

  /** Nobody steers the opponent: his heroes fight by themselves. */
  override sceneCreated(scene: Scene) {
    if (!this.launch.arenaPre) return;
    const ref = BehaviorRefMgr.it.getBehivorTreeRef('bhv_arena');
    for (const hero of scene.actors.values as ActorSprite[]) {
      const tree = hero.selfActor ? null : BehaviorMgr.createBehaviorTree(ref);
      if (tree) hero.spriteAiComponent.behaviorTree = tree;
    }
  }

  /** After the season's last match has been cut off by the finals, nobody counts it. */
  override insLeave(_giveUp: boolean): Promise<void> {
    const isOver = ArenaProxy.re.arenaVO?.preEnd;
    return isOver ? ArenaProxy.re.sendArenaFinalLeave() : ArenaProxy.re.sendArenaLeave();
  }
}
