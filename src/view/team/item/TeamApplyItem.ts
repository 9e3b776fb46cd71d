import { StrUtil } from '#frame/util/StrUtil';
import { TeamProxy } from '#guild/team/TeamProxy';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { spend } from '#net/spend';
import type { net } from '#protocol';

const [agree, reject] = [1, 2];

/** Somebody who would like to join. */
export class TeamApplyItem extends mui.ui.team.item.TeamApplyItemUI {
  private id = 0;

  constructor() {
    super();
    const both = [this.btnAgree, this.btnRefuse];
    const answer = (opera: number) => void spend(both, () => TeamProxy.re.sendTeamApplyOpera(this.id, opera));
    this.btnAgree.on('click', () => answer(agree));
    this.btnRefuse.on('click', () => answer(reject));
  }

  setData(applicant: net.CmdTeamMemberBaseVO) {
    const { id, name, power, serverId } = applicant;
    this.id = id;
    this.uiHead.setPersonality(applicant);
    this.lblName.text = name;
    this.lblLevel.text = '';
    this.lblPower.text = StrUtil.brief(power);
    this.labServer.text = ServersVO.getServerName2(serverId);
  }
}
