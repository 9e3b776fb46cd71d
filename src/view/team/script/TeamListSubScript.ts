import { TweenUtil } from '#frame/animation/TweenUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import type { net } from '#protocol';
import { TeamRow } from '../item/TeamRow';

const isFull = ({ lv, members }: net.CmdTeamVO) => (members?.length ?? 0) >= TeamRefMgr.it.getTeamMemberLimit(lv);

/** All teams, for somebody who has none: he asks one for a place, or founds his own. */
export class TeamListSubScript extends SMediator<mui.ui.team.sub.TeamListSubUI> {
  static override readonly NAME = '#TeamListSubScript';

  protected override reactions(): Reactions {
    return {
      [CmdCode.TeamList]: teams => {
        const { list, lblNone } = this.view;
        lblNone.visible = !teams.length;
        list.array = teams;
        TweenUtil.listFadeIn(this, list);
      },
      [CmdCode.TeamApply]: () => this.view.list.refresh(),
    };
  }

  override onRegister() {
    const { list, lblNone, btnCreate, btnQuick } = this.view;
    list.itemRender = TeamRow;
    list.renderHandler = (row: TeamRow, index) => row.setData(list.getItem(index), index, team => this.ask(row, team));
    list.array = [];
    lblNone.visible = false; // nobody knows yet
    btnCreate.on('click', () => openWindow('TeamCreateDialog'));
    btnQuick.on('click', () => this.joinQuickly());
  }

  private ask({ btnJoin }: TeamRow, team: net.CmdTeamVO) {
    if (isFull(team)) UIUtil.showTips('战队已满人');
    else void spend(btnJoin, () => TeamProxy.re.sendTeamApply(team.id));
  }

  private joinQuickly() {
    if (TeamProxy.re.team) return;
    const { btnQuick, list } = this.view;
    const team = (list.array as net.CmdTeamVO[]).find(each => each.autoJoin && !isFull(each));
    if (team) void spend(btnQuick, () => TeamProxy.re.sendTeamApply(team.id));
    else UIUtil.showTips('暂无匹配战队');
  }
}
