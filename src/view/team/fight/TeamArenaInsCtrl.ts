import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mui } from '#mui';
import type { net } from '#protocol';
import type { Scene } from '#world/scene/Scene';
import { BaseInsCtrl } from '../../instance/BaseInsCtrl';
import { InsTeamArenaBoardScript } from './InsTeamArenaBoardScript';
import { InsTeamArenaTopScript } from './InsTeamArenaTopScript';

/** A round of the teams' tournament. */
export class TeamArenaInsCtrl extends BaseInsCtrl {
  override get initPos() {
    return TeamProxy.re.aPoint;
  }

  override insEnter() {
    TeamProxy.re.sendTeamArenaEnter(this.launch.subActivityId, this.generalVOs).catch(() => this.insError());
  }

  override getExtUI(scene: Scene): Node {
    const page = new mui.ui.team.item.TeamArenaTopUI();
    UIUtil.regScript(page, InsTeamArenaTopScript)?.flush(scene);
    UIUtil.regScript(page.uiBoard, InsTeamArenaBoardScript)?.flush('', scene);
    return page;
  }

  /** The word that it has begun may have come while the place was loading. */
  override insLoaded(data: net.CmdInsData | null) {
    super.insLoaded(data);
    if (TeamProxy.re.teamArena?.isStartBattle) this.insTickStart();
  }

  override insLeave(_giveUp: boolean): Promise<void> {
    return TeamProxy.re.sendTeamArenaLeave(this.launch.subActivityId);
  }
}
