import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { TeamLvRewardItem } from './item/TeamLvRewardItem';
import { orderOf } from './item/TeamPrizeItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamLvRewardDialog: undefined;
  }
}

/** What the team's levels bring to everybody in it. */
export class TeamLvRewardDialog extends BaseMediator<mui.ui.arena.ArenaScoreDialogUI> {
  static readonly NAME = 'TeamLvRewardDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.arena.ArenaScoreDialogUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [CmdCode.TeamBuildLvReward]: show, [CmdCode.TeamInfo]: show };
  }

  onInitUI() {
    const { list, lblTitle } = this.view;
    lblTitle.text = '等级奖励';
    list.itemRender = TeamLvRewardItem;
    list.renderHandler = (cell: TeamLvRewardItem, index) => cell.setData(list.getItem(index));
    this.show();
    TweenUtil.listFadeIn(this, list);
  }

  private show() {
    const place = (lv: number) => orderOf(TeamProxy.re.lvRewardState(lv));
    this.view.list.array = TeamRefMgr.it.teamLvRefs
      .filter(({ reward }) => !!reward)
      .sort((one, other) => place(one.lv) - place(other.lv) || one.lv - other.lv);
  }
}
