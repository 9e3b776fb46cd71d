import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import type { TeamMember } from '../item/TeamMember';
import { TeamInfoScript } from './TeamInfoScript';

const pathOf = (button: string) => RPPathMgr.p2(RPPathMgr.prePath(EFnId.Team), button);

/** The team that the player is in: who belongs to it, and all that makes it grow. */
export class TeamInfoSubScript extends SMediator<mui.ui.team.sub.TeamInfoSubUI> {
  static override readonly NAME = '#TeamInfoSubScript';

  protected override reactions(): Reactions {
    return { [CmdCode.TeamInfo]: () => this.redraw() };
  }

  override onRegister() {
    const { list, uiInfo, btnApply, btnBuild, btnSkill, btnList } = this.view;
    RPMgr.setNode(btnApply, pathOf('btnApply'));
    RPMgr.setNode(uiInfo.btnLvReward, pathOf('btnLvReward'));
    list.renderHandler = (cell: TeamMember, index) => cell.setData(list.getItem(index));
    btnApply.on('click', () => TeamProxy.re.isLeader() && openWindow('TeamApplyDialog'));
    btnBuild.on('click', () => openWindow('TeamBuildDialog'));
    btnSkill.on('click', () => openWindow('TeamSkillDialog'));
    btnList.on('click', () => openWindow('TeamListDialog'));
  }

  override onRemove() {
    for (const button of ['btnApply', 'btnLvReward']) RPMgr.removeNode(pathOf(button));
  }

  flush() {
    UIUtil.regScriptFlush(this.view.uiInfo, TeamInfoScript);
    this.redraw();
  }

  private redraw() {
    const { btnApply, list } = this.view;
    btnApply.visible = TeamProxy.re.isLeader();
    list.array = TeamProxy.re.teamMembers;
  }
}
