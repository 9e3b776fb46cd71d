import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { fitText } from '../../common/fitText';

/** A team in its boat. */
export class TeamArenaItem1 extends mui.ui.team.item.TeamArenaItem1UI {
  setData(name: string | undefined, serverId: number, hasWon: boolean) {
    fitText(this.lblName, `${name ?? ''}(${ServersVO.getServerName1(serverId)})`, this.lblName.width);
    this.imgWin.visible = hasWon;
    this.img.skin = `ui/team/zd_14${hasWon ? '' : '_1'}.png`;
  }
}
