import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { TeamRow } from './item/TeamRow';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamListDialog: undefined;
  }
}

/** All teams, the strongest first, for somebody who has one. */
export class TeamListDialog extends BaseMediator<mui.ui.team.TeamListDialogUI> {
  static readonly NAME = 'TeamListDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.team.TeamListDialogUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.TeamList]: teams => {
        const { list, lblNone } = this.view;
        lblNone.visible = !teams.length;
        list.array = teams;
        TweenUtil.listFadeIn(this, list);
      },
    };
  }

  onInitUI() {
    const { list, lblNone } = this.view;
    list.itemRender = TeamRow;
    list.renderHandler = (row: TeamRow, index) => row.setData(list.getItem(index), index);
    list.array = [];
    lblNone.visible = false; // nobody knows yet
    void TeamProxy.re.sendTeamList();
  }
}
