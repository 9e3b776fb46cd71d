import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { TeamApplyItem } from './item/TeamApplyItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamApplyDialog: undefined;
  }
}

/** Who would like to join the player's team, and whether he must be asked at all. */
export class TeamApplyDialog extends BaseMediator<mui.ui.team.TeamApplyDialogUI> {
  static readonly NAME = 'TeamApplyDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.team.TeamApplyDialogUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.TeamApplyList]: () => {
        this.show();
        TweenUtil.listFadeIn(this, this.view.list);
      },
      [CmdCode.TeamApplyOpera]: () => this.show(),
      // The lead may have gone to somebody else, or the whole team.
      [CmdCode.TeamInfo]: () => (TeamProxy.re.isLeader() ? this.tick() : this.destroy()),
    };
  }

  onInitUI() {
    const { list, check, lblNone } = this.view;
    list.itemRender = TeamApplyItem;
    list.renderHandler = (cell: TeamApplyItem, index) => cell.setData(list.getItem(index));
    list.array = [];
    lblNone.visible = false; // nobody knows yet
    this.tick();
    check.on('click', () => {
      void spend(check, () => this.change());
      this.tick();
    });
    if (TeamProxy.re.isLeader()) void TeamProxy.re.sendTeamApplyList();
  }

  private show() {
    const { applyList } = TeamProxy.re;
    this.view.list.array = [...applyList];
    this.view.lblNone.visible = !applyList.length;
  }

  private tick() {
    this.view.check.selected = !!TeamProxy.re.team?.autoJoin;
  }

  /** The tick shows the wish at once; refused, it goes back. */
  private async change() {
    const { team } = TeamProxy.re;
    if (!team) return;
    const before = team.autoJoin;
    team.autoJoin = !before;
    try {
      await TeamProxy.re.sendTeamCreateSet(team.name, team.avatarRefId);
    } catch {
      team.autoJoin = before;
      if (!this.view.destroyed) this.tick();
    }
  }
}
