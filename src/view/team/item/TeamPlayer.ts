import { UIUtil } from '#frame/ui/UIUtil';
import { TeamUtil } from '#guild/team/TeamUtil';
import { mui } from '#mui';
import type { net } from '#protocol';
import { RoleModelScript } from '../../general/RoleModelScript';

/** One of the week's best teams on its step; hidden when there is none. */
export class TeamPlayer extends mui.ui.team.item.TeamPlayerUI {
  setData(team: net.CmdTeamVO | undefined, place: number) {
    this.visible = !!team;
    if (!team) return;
    this.img.skin = place ? 'ui/team/zd_11_01.png' : 'ui/team/zd_11.png';
    this.lblName.text = team.name;
    UIUtil.destroyComponent(this.imgSk, RoleModelScript);
    const model = this.imgSk.addScript(RoleModelScript);
    model.generalId = TeamUtil.getLeaderMainRole(team);
    model.transform = 1;
    model.flush();
  }
}
