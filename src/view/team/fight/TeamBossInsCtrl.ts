import type { MonsterSprite } from '#combat/actor/MonsterSprite';
import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mui } from '#mui';
import type { Scene } from '#world/scene/Scene';
import { BaseInsCtrl } from '../../instance/BaseInsCtrl';
import { WbBossHpScript } from '../../instance/boss/WbBossHpScript';
import { WbRankBoardScript } from '../../instance/boss/WbRankBoardScript';
import { InsTeamBossTimeScript } from './InsTeamBossTimeScript';

/** A floor of the team's tower, as long as the player has time left today. */
export class TeamBossInsCtrl extends BaseInsCtrl {
  override get insName(): string {
    return this.launch.insName;
  }

  override insEnter() {
    TeamProxy.re.sendTeamBossEnter(this.generalVOs).catch(() => this.insError());
  }

  override getExtUI(scene: Scene): Node {
    const page = new mui.ui.team.item.TeamBossBattleTopUI();
    page.insTime.lblTile.text = this.insName;
    page.insTime.lblTips.text = '本日剩余挑战时长:';
    UIUtil.regScript(page.insTime.lblTime, InsTeamBossTimeScript)?.flush(scene, this.launch);
    UIUtil.regScript(page.wbBossHp, WbBossHpScript)?.flush(scene.findBossSprite() as MonsterSprite | null);
    UIUtil.regScript(page.wbBoard, WbRankBoardScript)?.flush();
    return page;
  }

  override insLeave(_giveUp: boolean): Promise<void> {
    return TeamProxy.re.sendTeamBossLeave();
  }
}
