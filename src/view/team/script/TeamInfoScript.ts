import type { Node } from '#engine/Node';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';

const gap = 15;

/** The team's sign and name, and how far it has grown. */
export class TeamInfoScript extends SMediator<mui.ui.team.sub.TeamInfoSubUI['uiInfo'] & Node> {
  static override readonly NAME = '#TeamInfoScript';

  protected override reactions(): Reactions {
    return { [CmdCode.TeamInfo]: () => this.flush() };
  }

  override onRegister() {
    this.view.btnName.on('click', () => openWindow('TeamCreateDialog'));
    this.view.btnLvReward.on('click', () => openWindow('TeamLvRewardDialog'));
  }

  flush() {
    const { team } = TeamProxy.re;
    this.view.visible = !!team;
    if (!team) return;
    const { imgIcon, lblName, btnName, lblLv, prg, lblPrg, lblNum } = this.view;
    imgIcon.skin = team.avatarSkin;
    lblName.text = team.name;
    lblNum.text = `${team.memCount}/${TeamRefMgr.it.getTeamMemberLimit(team.lv)}`;
    lblLv.text = `Lv.${team.lv}`;
    const progress = team.lvPrgInfo;
    lblPrg.text = progress.prgText;
    prg.value = progress.prg;
    btnName.visible = team.iIsLeader;
    btnName.x = lblName.x + lblName.width + btnName.width / 2 + gap;
  }
}
