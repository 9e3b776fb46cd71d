import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TeamProxy } from '#guild/team/TeamProxy';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { RuleTipsScript } from '../../common/RuleTipsScript';

/** A row of `SystemDescRef`. */
const rules = 20007;

/** One of the team, with what the player may do about him. */
export class TeamMember extends mui.ui.team.item.TeamMemberUI {
  private member: net.CmdTeamMemberBaseVO | null = null;

  constructor() {
    super();
    this.asks(this.btnTransfer, '是否转让队长?', id => TeamProxy.re.sendTeamLeaderTransfer(id));
    this.asks(this.btnKick, '是否把该成员踢出战队?', id => TeamProxy.re.sendTeamKickOut(id));
    this.asks(this.btnLeave, '是否退出战队?', () => TeamProxy.re.sendTeamLeave());
    this.asks(this.btnDisband, '是否解散战队?', () => TeamProxy.re.sendTeamDisband());
  }

  private asks(button: Node, content: string, act: (playerId: number) => Promise<void>) {
    button.on('click', () => {
      const id = this.member?.id;
      if (button.gray) UIUtil.showTips('需要移除其他成员才能解散战队');
      else if (id) UIUtil.showGameTips({ content, confirmCb: () => void spend(button, () => act(id)) });
    });
  }

  setData({ base }: net.CmdTeamMemberVO) {
    this.member = base;
    const { id, name, power, serverId } = base;
    const { team } = TeamProxy.re;
    const isOwn = id === C_Player.playerId;
    const isLeader = id === team?.leaderId;
    this.uiHead.setPersonality(base);
    this.uiHead.addClickEvent(id, serverId);
    this.lblName.text = name;
    this.lblServer.text = ServersVO.getServerName(serverId);
    this.lblPower.text = StrUtil.brief(power);
    this.imgLeader.visible = isLeader;
    UIUtil.regScript(this.lblRule, RuleTipsScript)?.setRuleId(isLeader ? rules : 0);
    this.btnDisband.visible = isOwn && isLeader;
    this.btnDisband.gray = (team?.memCount ?? 0) > 1;
    this.btnLeave.visible = isOwn && !isLeader;
    this.btnTransfer.visible = this.btnKick.visible = !isOwn && !!team?.iIsLeader;
  }
}
